import { renderHook } from '@testing-library/react-native';

import { useOrderPolling } from '#/ordering/inDoubt/useOrderPolling';

test('a question about an order is asked more and more seldom', async () => {
  jest.useFakeTimers();
  const ask = jest.fn(async () => {});
  const { unmount } = renderHook(() => useOrderPolling(true, ask));
  const asked: number[] = [];
  for (let minute = 0; minute < 15; minute += 1) {
    ask.mockClear();
    await jest.advanceTimersByTimeAsync(60_000);
    asked.push(ask.mock.calls.length);
  }
  unmount();
  jest.useRealTimers();
  expect(asked[0]).toBeGreaterThan(15);
  expect(asked[4]).toBeLessThanOrEqual(3);
  expect(asked.slice(5).reduce((sum, count) => sum + count)).toBeGreaterThan(5);
});
