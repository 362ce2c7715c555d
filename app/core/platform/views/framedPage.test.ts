/** @jest-environment jsdom */
import { openFramedPage } from '#/core/platform/views/framedPage.web';

// What jsdom lacks.
Object.assign(HTMLDialogElement.prototype, { showModal() {}, close() {} });

const send = (source: Window | null, data: unknown) =>
  window.dispatchEvent(new MessageEvent('message', { source, data }));

function open(signal?: AbortSignal) {
  const answer = openFramedPage('about:blank', { title: 'Payment', signal });
  const frame = [...document.querySelectorAll('iframe')].at(-1);
  return { answer, page: frame?.contentWindow ?? null };
}

afterEach(() => expect(document.querySelector('dialog')).toBeNull());

test('the first message of the page itself is the answer', async () => {
  const { answer, page } = open();
  send(window, 'from elsewhere');
  send(page, 'paid');
  send(page, 'later');
  expect(await answer).toBe('paid');
});

test.each([
  ['gives no answer', undefined],
  ['gives the one that it has named for that', 'unknown'],
])('a page that is closed %s', async (_, ifClosed) => {
  const { answer, page } = open();
  if (ifClosed) send(page, { ifClosed });
  document.querySelector<HTMLElement>('button[aria-label="Close"]')?.click();
  expect(await answer).toBe(ifClosed);
});

test('an aborted page closes, unless it has set `ifClosed`', async () => {
  const calledOff = new AbortController();
  const [idle, busy] = [open(calledOff.signal), open(calledOff.signal)];
  send(busy.page, { ifClosed: 'unknown' });
  calledOff.abort();
  send(busy.page, 'paid');
  expect(await Promise.all([idle.answer, busy.answer])).toEqual([undefined, 'paid']);
});
