import { act, renderHook } from '@testing-library/react-native';

import { useAskAgain } from '#/core/device/useAskAgain';

import { switchApps } from '../../../jest/switchApps';

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(Math, 'random').mockReturnValue(0.5);
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const refusal = { response: { status: 403 } };

test('asks more and more seldom, at once for a customer who returns, and no more once answered or refused twice', async () => {
  const leaveAndReturn = switchApps();
  // A single refusal may be that of a gateway whose services aren't up yet.
  const ask = jest.fn().mockRejectedValue(new Error('No answer')).mockRejectedValueOnce(refusal);
  const { rerender } = renderHook((failure: unknown) => useAskAgain(failure, ask), {
    initialProps: true as unknown,
  });
  const countIn = async (seconds: number) => {
    ask.mockClear();
    await act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
    return ask.mock.calls.length;
  };

  expect([await countIn(10), await countIn(600)]).toEqual([2, 12]);
  await leaveAndReturn();
  expect([await countIn(1), await countIn(10)]).toEqual([1, 2]);
  rerender(false);
  expect(await countIn(600)).toBe(0);

  ask.mockRejectedValue(refusal);
  rerender(refusal);
  expect(await countIn(600)).toBe(1);
  await leaveAndReturn();
  expect(await countIn(600)).toBe(1);
});
