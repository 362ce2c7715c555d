import { useEffect, useRef } from 'react';
import { Easing, type NativeScrollEvent, type ScrollView } from 'react-native';

/** Milliseconds. */
export const DEFAULT_ANMATED_SCROLL_DURATION = 1250;

const GAP_ABOVE = 10;

const ease = Easing.out(Easing.quad);

/**
 * Takes a scroll view slowly to a place in it. Give `onScrollEndDrag` to the view's `onScroll`, too:
 * a browser reports no drags.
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

  /** Remembers where the customer has left the view. */
  function onScrollEndDrag({ nativeEvent }: { nativeEvent: NativeScrollEvent }) {
    if (nextFrame.current === undefined) offset.current = nativeEvent.contentOffset.y;
  }

  return { scrollViewRef, scrollToPosition, onScrollEndDrag };
}
