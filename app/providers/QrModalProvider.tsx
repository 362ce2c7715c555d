import { createContext, useContext, useState } from 'react';
import type { PropsWithChildren } from 'react';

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
  const [isVisible, setVisible] = useState(false);
  const showQrCode = () => setVisible(true);
  const hideQrCode = () => setVisible(false);
  return <QrModalContext value={{ isVisible, showQrCode, hideQrCode }}>{children}</QrModalContext>;
}
