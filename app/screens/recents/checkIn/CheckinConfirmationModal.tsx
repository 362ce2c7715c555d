import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { Button } from '#/ui-kit/components/buttons/Button';
import { Modal } from '#/ui-kit/components/modals/Modal';
import { ModalBody } from '#/ui-kit/components/modals/ModalBody';
import { ToastMessage } from '#/ui-kit/components/modals/ToastMessage';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

type Props = { restaurantName?: string; onCancel: () => void; onConfirm: () => void };

export const testIds = {
  title: 'CheckinConfirmationModal:Title',
  description: 'CheckinConfirmationModal:Description',
  confirmButton: 'CheckinConfirmationModal:ConfirmButton',
} as const;

/** Warns that the payment is taken and the order made, though the restaurant may be far away. */
export function CheckinConfirmationModal({ restaurantName, onCancel, onConfirm }: Props) {
  const title = localizeString('liveOrder.confirmCheckinTitle');
  // The second of two quick presses on "Check in" lands beside the modal, and must not close it.
  const [isOpen, setIsOpen] = useState(false);
  return (
    <Modal
      isVisible
      smallerCloseIcon
      onClose={onCancel}
      onModalShow={() => setIsOpen(true)}
      onBackdropPress={isOpen ? onCancel : undefined}
      accessibilityLabel={title}
    >
      <ModalBody style={styles.body}>
        <Text type="title" textAlign="center" testID={testIds.title}>
          {title}
        </Text>
        <ToastMessage
          type="warning"
          text={localizeString('liveOrder.confirmCheckinWarningMessage', { restaurantName })}
        />
        <Text type="large" testID={testIds.description}>
          {localizeString('liveOrder.confirmCheckinText')}
        </Text>
        <Button
          type="primary"
          text={localizeString('liveOrder.confirmCheckinButtonText')}
          onPress={onConfirm}
          testID={testIds.confirmButton}
        />
      </ModalBody>
    </Modal>
  );
}

// Clear of the closing icon.
const styles = StyleSheet.create({ body: { marginTop: spacing.large } });
