import type { PropsWithChildren } from 'react';

import { useIsKeyboardOpen } from '#/core/device/useIsKeyboardOpen';
import { createMotion, MovingView } from '#/core/platform/views/MovingView';

/** Fades out what it holds while the keyboard takes up the room. */
export function KeyboardToggleWithFade({ children }: PropsWithChildren) {
  const isKeyboardOpen = useIsKeyboardOpen();
  return (
    <MovingView style={[styles.fading, { opacity: isKeyboardOpen ? 0 : 1 }]}>{children}</MovingView>
  );
}

const styles = createMotion({
  fading: { transitionProperty: 'opacity', transitionDuration: 200 },
});
