/** @jest-environment jsdom */
import { restoreFocus } from '#/core/platform/screen/pageFocus.web';
import { openDialog } from '#/ui-kit/components/modals/dialogFocus.web';

function add(role: string, control: string) {
  const layer = document.body.appendChild(document.createElement('div'));
  layer.setAttribute('role', role);
  layer.tabIndex = -1;
  const button = layer.appendChild(document.createElement('button'));
  button.textContent = control;
  return { layer, button };
}

test('the focus returns after dialogs that cover or follow each other', () => {
  const page = add('main', 'Pay');
  const paying = add('dialog', 'Cancel');
  const question = add('dialog', 'Yes');
  const closes = { paying: jest.fn(), question: jest.fn() };
  const escape = () => document.body.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' }));

  page.button.focus();
  const closePaying = openDialog(paying.layer, closes.paying);
  expect(document.activeElement).toBe(paying.layer);
  expect(page.layer.inert).toBe(true);
  paying.button.focus();

  const closeQuestion = openDialog(question.layer, closes.question);
  expect(document.activeElement).toBe(question.layer);
  expect(paying.layer.inert).toBe(true);
  escape();
  closeQuestion();
  expect(document.activeElement).toBe(paying.button);
  escape();
  expect([closes.question, closes.paying].map((close) => close.mock.calls.length)).toEqual([1, 1]);

  // The next dialog opens before this one has closed.
  const closeNext = openDialog(question.layer, closes.question);
  closePaying();
  paying.layer.remove();
  expect(question.layer.contains(document.activeElement)).toBe(true);
  closeNext();
  expect(document.activeElement).toBe(page.button);
  expect([page.layer.inert, question.layer.inert]).toEqual([false, true]);
});

test('on a phone, only a text field in use gets the focus back: a keyboard would open', () => {
  window.matchMedia = jest.fn().mockReturnValue({ matches: true });
  const { layer, button } = add('main', 'Save');
  const field = layer.insertBefore(document.createElement('input'), button);
  const link = layer.appendChild(document.createElement('button'));
  button.focus();
  button.remove();
  restoreFocus();
  expect(document.activeElement).toBe(link);

  const notice = add('dialog', 'OK');
  field.focus();
  openDialog(notice.layer, jest.fn())();
  expect(document.activeElement).toBe(field);

  // The customer has pressed an empty place before.
  field.blur();
  openDialog(notice.layer, jest.fn())();
  expect(document.activeElement).toBe(link);
});
