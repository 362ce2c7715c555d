import { useRef, useState } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';

import { findStart } from '#/screens/menu/scrolling/rowSizes';
import { onScrollToIndexFailed } from '#/screens/menu/scrolling/scrollRetry';

type Options = {
  horizontal?: boolean;
  /** How far from the edge of the view a row comes to rest. */
  viewOffset: number;
};

/** Scrolls to the rows of a scroll view, named by their keys, as soon as they are laid out. */
export function useRows(keys: (string | number)[], { horizontal = false, viewOffset }: Options) {
  const view = useRef<ScrollView>(null);
  const wanted = useRef(0);
  const [sizes] = useState(() => new Map<string | number, number>());

  function onRowLayout(key: string | number, { nativeEvent: { layout } }: LayoutChangeEvent) {
    // Firefox scrolls a new list to where the one was that it has replaced out of sight.
    if (sizes.size === 0) view.current?.scrollTo({ x: 0, y: 0, animated: false });
    sizes.set(key, horizontal ? layout.width : layout.height);
  }

  function scrollToRow(row: number) {
    wanted.current = row;
    function scroll() {
      // The view may have gone, or the customer wants to be elsewhere by now.
      if (!view.current || wanted.current !== row) return;
      const start = findStart(keys, sizes, row);
      if (start === undefined) {
        void onScrollToIndexFailed(scroll, horizontal);
        return;
      }
      const place = Math.max(start - viewOffset, 0);
      view.current.scrollTo(horizontal ? { x: place } : { y: place });
    }
    requestAnimationFrame(scroll);
  }

  return { view, sizes, onRowLayout, scrollToRow };
}
