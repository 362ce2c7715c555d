import { act, renderHook } from '@testing-library/react-native';
import type { NativeScrollEvent, ScrollView } from 'react-native';

import { DEFAULT_ANMATED_SCROLL_DURATION, useAnimatedScroll } from '#/ui-kit/useAnimatedScroll';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the view scrolls smoothly from its current position to just above the target', () => {
  const offsets: number[] = [];
  const { result } = renderHook(() => useAnimatedScroll());
  const scrollTo = ({ y }: { y: number }) => offsets.push(y);
  result.current.scrollViewRef.current = { scrollTo } as unknown as ScrollView;

  const nativeEvent = { contentOffset: { x: 0, y: 400 } } as NativeScrollEvent;
  result.current.onScrollEndDrag({ nativeEvent });
  result.current.scrollToPosition(110);
  act(() => jest.advanceTimersByTime(DEFAULT_ANMATED_SCROLL_DURATION + 50));

  expect(offsets.at(0)).toBeCloseTo(400, -1);
  expect(offsets.at(-1)).toBe(100);
  expect(offsets).toEqual([...offsets].sort((a, b) => b - a));
});
