import { useEffect, useEffectEvent } from 'react';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useUser } from '#/core/member/UserProvider';
import { useAlert } from '#/providers/AlertProvider';
import { useQrModalContext } from '#/providers/QrModalProvider';
import { useBrightScreen } from '#/screens/loyalty/qrCode/useBrightScreen';

/** The state of the member's code, and what its opening and closing bring along. */
export function useQrCodeModal() {
  const { user } = useUser();
  const { isVisible, hideQrCode } = useQrModalContext();
  const { trackEvent } = useEventTracker();
  const { displayActivateEmailAlert } = useAlert();

  const isVerified = user?.checkEmail === true;
  const isShown = isVisible && isVerified;
  useBrightScreen(isShown);

  // For a guest, the code stays requested, and shows once they have signed in.
  const isUnconfirmed = isVisible && user !== null && !isVerified;
  const askForEmail = useEffectEvent(() => {
    hideQrCode();
    displayActivateEmailAlert();
  });
  useEffect(() => {
    if (isUnconfirmed) askForEmail();
  }, [isUnconfirmed]);

  return {
    user,
    isVisible: isShown,
    onModalShow: () => void trackEvent(events.scan_QR_code),
    onClose: hideQrCode,
  };
}
