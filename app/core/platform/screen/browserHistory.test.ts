/** @jest-environment jsdom */
import { addHistoryEntry, onHistoryBack } from '#/core/platform/screen/browserHistory.web';

test('two entries at once aren’t taken for a step back while the browser moves on to them', () => {
  const goBack = jest.fn();
  onHistoryBack(goBack);
  // By hand, as jsdom makes one step of two.
  jest.spyOn(window.history, 'forward').mockImplementation(() => {});
  const arriveAt = (state: number | null) =>
    window.dispatchEvent(new PopStateEvent('popstate', { state }));

  addHistoryEntry();
  addHistoryEntry();
  arriveAt(null);
  expect(goBack).toHaveBeenCalledTimes(1);

  addHistoryEntry();
  addHistoryEntry();
  arriveAt(1);
  arriveAt(2);
  expect(goBack).toHaveBeenCalledTimes(1);
  arriveAt(1);
  expect(goBack).toHaveBeenCalledTimes(2);
});
