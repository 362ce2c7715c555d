import { useEffect, useEffectEvent } from 'react';

import { useBrightness } from '#/screens/loyalty/qrCode/useBrightness';

/** Lights the screen for a scanner, for as long as a code is on it. */
export function useBrightWhile(isShown: boolean) {
  const { increaseBrightness, resetScreenBrightness } = useBrightness();
  const raise = useEffectEvent(increaseBrightness);
  const restore = useEffectEvent(resetScreenBrightness);
  useEffect(() => {
    if (!isShown) return;
    void raise();
    return () => void restore();
  }, [isShown]);
}
