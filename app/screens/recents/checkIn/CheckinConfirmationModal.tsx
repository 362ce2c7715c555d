import { StyleSheet } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { Button } from '#/ui-kit/components/buttons/Button';
import { Modal } from '#/ui-kit/components/modals/Modal';
import { ModalBody } from '#/ui-kit/components/modals/ModalBody';
import { ToastMessage } from '#/ui-kit/components/modals/ToastMessage';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

type Props = {
  isVisible: boolean;
  restaurantName?: string;
  isClosed: boolean;
  onCancel: () => void;
  onConfirm: () => void;
};

export const testIds = {
  title: 'CheckinConfirmationModal:Title',
  description: 'CheckinConfirmationModal:Description',
  confirmButton: 'CheckinConfirmationModal:ConfirmButton',
} as const;

/** Warns that the payment is taken and the order made, though the restaurant is closed or far away. */
export function CheckinConfirmationModal({
  isVisible,
  restaurantName,
  isClosed,
  onCancel,
  onConfirm,
}: Props) {
  const title = localizeString('liveOrder.confirmCheckinTitle');
  return (
    <Modal
      isVisible={isVisible}
      smallerCloseIcon
      onClose={onCancel}
      onBackdropPress={onCancel}
      accessibilityLabel={title}
    >
      <ModalBody style={styles.body}>
        <Text type="title" textAlign="center" testID={testIds.title}>
          {title}
        </Text>
        <ToastMessage
          type="warning"
          text={
            isClosed
              ? localizeString('basket.SERVICE_TYPE_CLOSED')
              : localizeString('liveOrder.confirmCheckinWarningMessage', { restaurantName })
          }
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
