import { NetInfoStateType } from '@react-native-community/netinfo';
import { act, renderHook } from '@testing-library/react-native';

import { network } from '#/core/platform/device/network';
import { useOrderPolling } from '#/ordering/inDoubt/useOrderPolling';

import { switchApps } from '../../../jest/switchApps';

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

test('once the customer knows the end, the hurry is over until an order is on its way', async () => {
  jest.useFakeTimers();
  const HOUR = 60 * 60;
  const start = performance.now();
  const asked: number[] = [];
  const ask = async () => {
    const time = (performance.now() - start) / 1000;
    asked.push(time);
    return time < HOUR;
  };
  const { unmount } = renderHook(() => useOrderPolling(true, ask));
  await jest.advanceTimersByTimeAsync(2 * HOUR * 1000);
  unmount();
  jest.useRealTimers();
  const pauses = asked.slice(1).map((time, i) => Math.round(time - asked[i]));
  const settled = asked.filter((time) => time < HOUR).length;
  expect([pauses[0], pauses[1], pauses[settled]]).toEqual([15, 15, 2]);
  // Each costs battery, for a day after a payment has failed.
  expect(settled).toBeLessThan(50);
});

test('an answer isn’t wanted once a newer question has been asked, or nobody waits', async () => {
  const leaveAndReturn = switchApps();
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
  await leaveAndReturn();
  expect(questions.map((isWanted) => isWanted())).toEqual([false, false, true]);
  unmount();
  expect(questions.map((isWanted) => isWanted())).toEqual([false, false, false]);
});
