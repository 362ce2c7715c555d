import { useEffect, useEffectEvent } from 'react';

import { useAppIsActive } from '#/core/device/useAppIsActive';
import { useDeferAlerts } from '#/notices/deferredAlerts';
import { useBrightness } from '#/screens/loyalty/qrCode/useBrightness';

/** Lights the screen for a scanner, for as long as a code is on it. */
export function useBrightScreen(isShown: boolean) {
  useDeferAlerts(isShown);
  const { increaseBrightness, resetScreenBrightness } = useBrightness();
  const raise = useEffectEvent(increaseBrightness);
  const restore = useEffectEvent(resetScreenBrightness);
  // iOS would keep the whole phone at full brightness while the customer is in another app.
  const isLit = useAppIsActive() && isShown;
  useEffect(() => {
    if (!isLit) return;
    void raise();
    return () => void restore();
  }, [isLit]);
}
