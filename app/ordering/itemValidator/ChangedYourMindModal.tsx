import { StyleSheet } from 'react-native';

import { Modal } from '#/ui-kit/components/modals/Modal';
import { Text } from '#/ui-kit/components/texts/Text';
import { Button } from '#/ui-kit/tracked/Button';

export type ChangedYourMindData = {
  title: string;
  message: string;
  buttonText: string;
  onButtonPress: () => void;
  closeModal: () => void;
  /** Called once the modal has left the screen. */
  onModalHide: () => void;
};

type Props = {
  modalData?: ChangedYourMindData;
  isModalVisible: boolean;
};

export const testIds = { view: 'ChangedYourMindModal:View' } as const;

/** Asks before a press replaces what is in the basket. It stays mounted while it is hidden. */
export function ChangedYourMindModal({ modalData, isModalVisible }: Props) {
  if (!modalData) return null;

  const { title, message, buttonText, onButtonPress, closeModal, onModalHide } = modalData;
  return (
    <Modal
      isVisible={isModalVisible}
      title={title}
      onClose={closeModal}
      onBackdropPress={closeModal}
      onModalHide={onModalHide}
      testID={testIds.view}
    >
      <Text type="medium">{message}</Text>
      <Button
        text={buttonText}
        name={buttonText.toLowerCase().replaceAll(' ', '_')}
        useLegacyTracking
        onPress={onButtonPress}
        containerStyle={styles.button}
      />
    </Modal>
  );
}

const styles = StyleSheet.create({ button: { marginTop: 32 } });
