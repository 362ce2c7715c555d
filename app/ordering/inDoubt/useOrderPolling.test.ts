import { NetInfoStateType } from '@react-native-community/netinfo';
import { act, renderHook } from '@testing-library/react-native';

import { network } from '#/core/platform/device/network';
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

test('once the customer knows the end, a question is repeated after minutes, then hours', async () => {
  jest.useFakeTimers();
  const asked: number[] = [];
  const ask = async () => {
    asked.push(performance.now() / 60_000);
    return true;
  };
  const { unmount } = renderHook(() => useOrderPolling(true, ask));
  await jest.advanceTimersByTimeAsync(3 * 60 * 60_000);
  unmount();
  jest.useRealTimers();
  expect(asked.map((minute) => Math.round(minute - asked[0]))).toEqual([0, 5, 10, 20, 40, 80, 160]);
});

test('an answer isn’t wanted once a newer question has been asked, or nobody waits', () => {
  const listen = jest.spyOn(network, 'onChange').mockReturnValue(() => {});
  const questions: (() => boolean)[] = [];
  const ask = (isWanted: () => boolean) => {
    questions.push(isWanted);
    return new Promise<void>(() => {});
  };
  const { unmount } = renderHook(() => useOrderPolling(true, ask));
  for (const isConnected of [false, true]) {
    const state = { isConnected, isInternetReachable: isConnected, details: null };
    act(() => listen.mock.calls[0][0]({ ...state, type: NetInfoStateType.other }));
  }
  expect(questions.map((isWanted) => isWanted())).toEqual([false, true]);
  unmount();
  expect(questions.map((isWanted) => isWanted())).toEqual([false, false]);
});
