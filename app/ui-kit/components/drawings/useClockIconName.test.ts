import { act, renderHook } from '@testing-library/react-native';

import { useClockIconName } from '#/ui-kit/components/drawings/useClockIconName';

test('the clock face moves on with the hour', () => {
  jest.useFakeTimers({ now: new Date(2026, 5, 1, 12, 59, 45) });
  const { result } = renderHook(useClockIconName);
  expect(result.current).toBe('clock12');
  act(() => jest.advanceTimersByTime(30_000));
  expect(result.current).toBe('clock1');
});
