import { useLayoutEffect, useRef } from 'react';
import type { View } from 'react-native';

import { getBoundingRect } from '#/ui-kit/getBoundingRect';
import { useAnimatedScroll } from '#/ui-kit/useAnimatedScroll';

/** Scrolls the basket to what the customer has to see, and holds it still when lines change. */
export function useBasketScroll() {
  const { scrollToPosition, scrollViewRef, onScrollEndDrag } = useAnimatedScroll();
  const contentRef = useRef<View>(null);
  const held = useRef<{ block: View; top: number }>(undefined);

  useLayoutEffect(() => {
    if (!held.current) return;
    const { block, top } = held.current;
    held.current = undefined;
    const offset = scrollViewRef.current?.getNativeScrollRef()?.scrollTop ?? 0;
    scrollViewRef.current?.scrollTo({
      y: offset + getBoundingRect(block).top - top,
      animated: false,
    });
  });

  return {
    scrollViewRef,
    contentRef,
    onScroll: onScrollEndDrag,

    scrollTo(block: View | null) {
      if (!contentRef.current) return;
      block?.measureLayout(contentRef.current, (_x, y) => scrollToPosition(y));
    },

    /** Keeps a block at its place on the screen when the next change adds something above it. */
    holdInPlace(block: View | null) {
      if (block) held.current = { block, top: getBoundingRect(block).top };
    },
  };
}
