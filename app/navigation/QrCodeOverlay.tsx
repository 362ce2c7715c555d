import { useState } from 'react';

import { lazyScreen } from '#/navigation/lazyScreen';
import { useQrModalContext } from '#/providers/QrModalProvider';

const QrCodeModal = lazyScreen(
  async () => (await import('#/screens/loyalty/qrCode/QrCodeModal')).QrCodeModal,
  null,
);

/** The member's QR code. Once opened it stays mounted, so that it can slide out. */
export function QrCodeOverlay() {
  const { isVisible } = useQrModalContext();
  const [wasOpened, setWasOpened] = useState(false);
  if (isVisible && !wasOpened) setWasOpened(true);
  return wasOpened ? <QrCodeModal /> : null;
}
