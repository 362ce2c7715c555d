import type { PropsWithChildren } from 'react';

import { useIsKeyboardOpen } from '#/core/device/useIsKeyboardOpen';
import { createMotion, MotionView } from '#/core/platform/views/MotionView';

/** Fades out its children while the keyboard is open. */
export function KeyboardToggleWithFade({ children }: PropsWithChildren) {
  const isKeyboardOpen = useIsKeyboardOpen();
  return (
    <MotionView style={[styles.fading, { opacity: isKeyboardOpen ? 0 : 1 }]}>{children}</MotionView>
  );
}

const styles = createMotion({
  fading: { transitionProperty: 'opacity', transitionDuration: 200 },
});
