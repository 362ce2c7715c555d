import { createContext, useContext, useState } from 'react';
import type { PropsWithChildren } from 'react';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';

type QrModalContextValue = {
  isVisible: boolean;
  showQrCode: () => void;
  hideQrCode: () => void;
};

export const QrModalContext = createContext<QrModalContextValue>({
  isVisible: false,
  showQrCode() {},
  hideQrCode() {},
});

export const useQrModalContext = () => useContext(QrModalContext);

/** Holds whether the member's QR code is open. */
export function QrModalProvider({ children }: PropsWithChildren) {
  const { trackEvent } = useEventTracker();
  const [isVisible, setVisible] = useState(false);

  function showQrCode() {
    trackEvent(events.barcodeClick);
    setVisible(true);
  }
  const hideQrCode = () => setVisible(false);

  return <QrModalContext value={{ isVisible, showQrCode, hideQrCode }}>{children}</QrModalContext>;
}
