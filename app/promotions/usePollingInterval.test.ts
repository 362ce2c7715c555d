import { act, renderHook } from '@testing-library/react-native';

import { usePollingInterval } from '#/promotions/usePollingInterval';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

test('polls after each period, pauses after a failure, and ends with its owner', async () => {
  const poll = jest.fn(async () => {});
  const { unmount } = renderHook(() => usePollingInterval(poll, 30, 100));
  await pass(29);
  expect(poll).toHaveBeenCalledTimes(0);
  await pass(31);
  expect(poll).toHaveBeenCalledTimes(2);

  poll.mockRejectedValueOnce(new Error('No answer'));
  await pass(30);
  await pass(100);
  await pass(29);
  expect(poll).toHaveBeenCalledTimes(3);
  await pass(1);
  expect(poll).toHaveBeenCalledTimes(4);

  poll.mockRejectedValueOnce(new Error('No answer'));
  await pass(30);
  unmount();
  expect(jest.getTimerCount()).toBe(0);
});
