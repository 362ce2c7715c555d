import { act, renderHook } from '@testing-library/react-native';

import { useDevMode } from '#/core/device/useDevMode';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** Whether the mode is on after presses at these seconds. */
async function pressAt(...seconds: number[]) {
  const start = Date.now();
  const { result, unmount } = renderHook(() => useDevMode());
  await act(async () => {});
  // All presses come before React draws again.
  act(() => {
    for (const second of seconds) {
      jest.setSystemTime(start + second * 1000);
      result.current.onTriggerPress();
    }
  });
  const { isDevMode } = result.current;
  unmount();
  return isDevMode;
}

const times = (count: number) => Array.from({ length: count }, (_, index) => index / 10);

test('ten presses within ten seconds switch it on and off, and it stays so', async () => {
  expect(await pressAt(...times(9), 10)).toBe(false);
  expect(await pressAt(...times(20))).toBe(false);
  expect(await pressAt(0, 1, 2, 3, 4, 5, 6, 7, 8, 9.999)).toBe(true);
  expect(await pressAt()).toBe(true);
  expect(await pressAt(...times(10))).toBe(false);
});
