import { useRef, useState } from 'react';
import {
  StyleSheet,
  View,
  type GestureResponderEvent,
  type RefreshControlProps,
} from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { Spinner } from '#/ui-kit/components/drawings/Spinner';
import { colors } from '#/ui-kit/theme/theme';

const SIZE = 40;

/** `PULL` is how far the finger has to move; the indicator stays at `REST` while the list loads. */
const PULL = 80;
const REST = 16;

/** A list's `refreshControl`: pulling the list down with a finger loads it again. */
export function RefreshControl({
  refreshing,
  onRefresh,
  enabled = true,
  style,
  children,
  testID,
}: RefreshControlProps) {
  const frame = useRef<View>(null);
  const start = useRef<number>(undefined);
  const [pulled, setPulled] = useState(0);

  function follow({ nativeEvent }: GestureResponderEvent) {
    const { pageY } = nativeEvent.touches[0];
    // In a browser the view is an HTML element, and the list is its first child.
    const list = frame.current instanceof HTMLElement ? frame.current.firstElementChild : null;
    if (!enabled || refreshing || !list || list.scrollTop > 0) start.current = undefined;
    else start.current ??= pageY;
    setPulled(start.current === undefined ? 0 : Math.max(0, pageY - start.current));
  }

  function release() {
    start.current = undefined;
    setPulled(0);
    if (pulled >= PULL) onRefresh?.();
  }

  const progress = Math.min(pulled / PULL, 1);
  const isShown = refreshing || progress > 0;
  const offset = refreshing ? REST : progress * (SIZE + REST) - SIZE;
  return (
    <View
      ref={frame}
      style={[style, styles.frame]}
      onTouchMove={follow}
      onTouchEnd={release}
      onTouchCancel={() => setPulled(0)}
      testID={testID}
    >
      {children}
      {isShown ? (
        <View
          role="progressbar"
          aria-label={localizeString('global.loading')}
          style={[
            styles.indicator,
            { opacity: refreshing ? 1 : progress, transform: [{ translateY: offset }] },
          ]}
        >
          <Spinner size={24} />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  indicator: {
    position: 'absolute',
    top: 0,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    backgroundColor: colors.white,
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.3)',
    pointerEvents: 'none',
  },
});
