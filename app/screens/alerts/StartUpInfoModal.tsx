import { StyleSheet } from 'react-native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { localizeString } from '#/core/texts/localizeString';
import { Button } from '#/ui-kit/components/buttons/Button';
import { Modal } from '#/ui-kit/components/modals/Modal';
import { ModalBody } from '#/ui-kit/components/modals/ModalBody';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

type Props = { displayInfoModal: boolean; closeStartUpModal: () => void };

/** The notice that customers see at the start while there is a problem. */
export function StartUpInfoModal({ displayInfoModal, closeStartUpModal }: Props) {
  const { trackEvent } = useEventTracker();
  const title = localizeString('startUpModal.title');
  return (
    <Modal
      isVisible={displayInfoModal}
      onModalShow={() => trackEvent(events.startUpModal)}
      onBackdropPress={closeStartUpModal}
      accessibilityLabel={title}
    >
      <ModalBody>
        <Text type="titleLarge" accessibilityRole="header" textAlign="center">
          {title}
        </Text>
        <Text textAlign="center" style={styles.message}>
          {localizeString('startUpModal.message')}
        </Text>
        <Button text={localizeString('startUpModal.close')} onPress={closeStartUpModal} />
      </ModalBody>
    </Modal>
  );
}

const styles = StyleSheet.create({ message: { marginBottom: spacing.xSmall } });
