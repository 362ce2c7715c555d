import { PromptModal } from '#/ordering/itemValidator/PromptModal';
import { Text } from '#/ui-kit/components/texts/Text';
import { TrackedButton } from '#/ui-kit/tracked/TrackedButton';

export type ChangedYourMindData = {
  title: string;
  message: string;
  buttonText: string;
  onButtonPress: () => void;
  closeModal: () => void;
  onModalHide: () => void;
};

type Props = {
  /** Nothing before the first question. */
  modalData?: ChangedYourMindData;
  isModalVisible: boolean;
};

export const testIds = { view: 'ChangedYourMindModal:View' } as const;

/** Asks whether a press may replace what is in the basket. */
export function ChangedYourMindModal({ modalData, isModalVisible }: Props) {
  if (!modalData) return null;

  const { title, message, buttonText, onButtonPress, closeModal, onModalHide } = modalData;
  return (
    <PromptModal
      isVisible={isModalVisible}
      title={title}
      onClose={closeModal}
      onBackdropPress={closeModal}
      onModalHide={onModalHide}
      testID={testIds.view}
    >
      <Text type="medium">{message}</Text>
      <TrackedButton
        text={buttonText}
        name={buttonText.toLowerCase().replaceAll(' ', '_')}
        useLegacyTracking
        onPress={onButtonPress}
      />
    </PromptModal>
  );
}
