import { useEffect, useEffectEvent } from 'react';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useUser } from '#/core/member/UserProvider';
import { useAlert } from '#/providers/AlertProvider';
import { useQrModalContext } from '#/providers/QrModalProvider';
import { useBrightness } from '#/screens/loyalty/qrCode/useBrightness';

/** Whether the member's code is open, with what opening and closing it brings along. */
export function useQrCodeModal() {
  const { user } = useUser();
  const { isVisible, hideQrCode } = useQrModalContext();
  const { trackEvent } = useEventTracker();
  const { displayActivateEmailAlert } = useAlert();
  const { increaseBrightness, resetScreenBrightness } = useBrightness();

  const isMember = user !== null;
  const isVerified = user?.checkEmail === true;

  const brighten = useEffectEvent(() => void increaseBrightness());
  const darken = useEffectEvent(() => void resetScreenBrightness());
  const askForEmail = useEffectEvent(() => {
    hideQrCode();
    displayActivateEmailAlert();
  });
  useEffect(() => {
    // A guest's wish stays open: they may be about to sign in.
    if (!isVisible || !isMember) return;
    if (!isVerified) return askForEmail();
    brighten();
    return () => darken();
  }, [isVisible, isMember, isVerified]);

  return {
    user,
    isVisible: isVisible && isVerified,
    onModalShow: () => void trackEvent(events.scan_QR_code),
    onClose: hideQrCode,
  };
}
