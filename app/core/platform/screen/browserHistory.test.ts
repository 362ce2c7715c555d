/** @jest-environment jsdom */
import {
  addHistoryEntry,
  onHistoryBack,
  returnToEntry,
} from '#/core/platform/screen/browserHistory.web';

const press = () => window.dispatchEvent(new Event('click'));

/** Until the browser has moved. */
const move = (by: number) =>
  new Promise((resolve) => {
    window.addEventListener('popstate', resolve, { once: true });
    if (by) window.history.go(by);
  });

test('after a step back, entries are added for presses only, and none is taken for another step back', async () => {
  const goBack = jest.fn();
  onHistoryBack(goBack);
  addHistoryEntry();
  addHistoryEntry();
  await move(-1);
  expect(goBack).toHaveBeenCalledTimes(1);
  addHistoryEntry();
  expect(window.history.state).toBe(1);

  press();
  addHistoryEntry();
  addHistoryEntry();
  expect(window.history.state).toBe(3);

  // What opens by itself on the first entry needs the one ahead.
  await move(-3);
  addHistoryEntry();
  addHistoryEntry();
  await move(0);
  expect(window.history.state).toBe(1);

  // Nothing is added while the browser returns.
  await move(-1);
  returnToEntry();
  press();
  addHistoryEntry();
  expect(window.history.state).toBeNull();
  await move(0);
  expect(window.history.state).toBe(1);
  expect(goBack).toHaveBeenCalledTimes(3);

  // What lay ahead of the first entry may be another site by now.
  await move(-1);
  window.dispatchEvent(new Event('pagehide'));
  addHistoryEntry();
  expect(window.history.state).toBe(1);
});
