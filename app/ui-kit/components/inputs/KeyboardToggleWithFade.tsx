import type { PropsWithChildren } from 'react';
import Animated, { css } from 'react-native-reanimated';

import { useIsKeyboardOpen } from '#/core/device/useIsKeyboardOpen';

/** Fades out what it holds while the keyboard takes up the room. */
export function KeyboardToggleWithFade({ children }: PropsWithChildren) {
  const isKeyboardOpen = useIsKeyboardOpen();
  return (
    <Animated.View style={[styles.fading, { opacity: isKeyboardOpen ? 0 : 1 }]}>
      {children}
    </Animated.View>
  );
}

const styles = css.create({
  fading: { transitionProperty: 'opacity', transitionDuration: 200 },
});
