import { StyleSheet } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { QrCode } from '#/screens/loyalty/qrCode/QrCode';
import { useQrCodeModal } from '#/screens/loyalty/qrCode/useQrCodeModal';
import { Modal } from '#/ui-kit/components/modals/Modal';
import { ModalBody } from '#/ui-kit/components/modals/ModalBody';

/** The member's code for the counter, over any screen. */
export function QrCodeModal() {
  const { isVisible, onModalShow, onClose } = useQrCodeModal();
  return (
    <Modal
      type="top"
      isVisible={isVisible}
      accessibilityLabel={localizeString('qrCode.showYourCode')}
      onModalShow={onModalShow}
      onClose={onClose}
    >
      <ModalBody contentContainerStyle={styles.content}>
        <QrCode description={localizeString('qrCode.showCodeDesc')} />
      </ModalBody>
    </Modal>
  );
}

const styles = StyleSheet.create({
  // As high as a code, so that the box stays as it is when one arrives.
  content: { minHeight: 368, justifyContent: 'center' },
});
