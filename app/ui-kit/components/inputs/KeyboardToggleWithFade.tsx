import type { PropsWithChildren } from 'react';

import { useIsKeyboardOpen } from '#/core/device/useIsKeyboardOpen';
import { createMotion, MovingView } from '#/core/platform/views/MovingView';

/** Fades out its children while the keyboard is open. */
export function KeyboardToggleWithFade({ children }: PropsWithChildren) {
  const isKeyboardOpen = useIsKeyboardOpen();
  return (
    <MovingView style={[styles.fading, { opacity: isKeyboardOpen ? 0 : 1 }]}>{children}</MovingView>
  );
}

const styles = createMotion({
  fading: { transitionProperty: 'opacity', transitionDuration: 200 },
});
