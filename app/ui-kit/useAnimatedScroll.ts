import { useEffect, useRef } from 'react';
import { Easing, type NativeScrollEvent, type ScrollView } from 'react-native';

/** In milliseconds. */
export const DEFAULT_ANMATED_SCROLL_DURATION = 1250;

const GAP_ABOVE = 10;

const ease = Easing.out(Easing.quad);

/**
 * Scrolls a view slowly to a position. Also pass `onScrollEndDrag` to the view's `onScroll`, as
 * browsers don't report drags.
 */
export function useAnimatedScroll() {
  const scrollViewRef = useRef<ScrollView>(null);
  const offset = useRef(0);
  const nextFrame = useRef<number>(undefined);

  const stop = () => {
    if (nextFrame.current !== undefined) cancelAnimationFrame(nextFrame.current);
    nextFrame.current = undefined;
  };
  useEffect(() => stop, []);

  function scrollToPosition(y: number) {
    stop();
    const from = offset.current;
    const distance = y - GAP_ABOVE - from;
    const start = Date.now();

    function move() {
      const progress = Math.min((Date.now() - start) / DEFAULT_ANMATED_SCROLL_DURATION, 1);
      offset.current = from + distance * ease(progress);
      scrollViewRef.current?.scrollTo({ y: offset.current, animated: false });
      nextFrame.current = progress < 1 ? requestAnimationFrame(move) : undefined;
    }
    move();
  }

  /** Remembers the position to which the customer has scrolled. */
  function onScrollEndDrag({ nativeEvent }: { nativeEvent: NativeScrollEvent }) {
    if (nextFrame.current === undefined) offset.current = nativeEvent.contentOffset.y;
  }

  return { scrollViewRef, scrollToPosition, onScrollEndDrag };
}
