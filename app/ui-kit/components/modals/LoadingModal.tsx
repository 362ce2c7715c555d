import { ScrollView, StyleSheet } from 'react-native';

import { InformationBox, type InformationBoxProps } from '#/ui-kit/components/cards/InformationBox';
import { Modal } from '#/ui-kit/components/modals/Modal';

type Props = InformationBoxProps & {
  isVisible: boolean;
  /** Without it the modal has no close control. */
  onClose?: () => void;
  /** What Android's back button and the Escape key do; without it, the same as `onClose`. */
  onBackButtonPress?: () => void;
  /** Draws the small round close control. */
  showClose?: boolean;
  avoidKeyboard?: boolean;
  /** For screen readers; the title without it. */
  accessibilityLabel?: string;
  testID?: string;
};

/** A dialog that says what is going on, and what came of it. */
export function LoadingModal({
  isVisible,
  onClose,
  onBackButtonPress,
  showClose = false,
  avoidKeyboard,
  accessibilityLabel,
  testID,
  ...information
}: Props) {
  return (
    <Modal
      isVisible={isVisible}
      onClose={onClose}
      onBackButtonPress={onBackButtonPress}
      smallerCloseIcon={showClose}
      avoidKeyboard={avoidKeyboard}
      accessibilityLabel={accessibilityLabel ?? information.titleText}
      testID={testID}
    >
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.content}>
        <InformationBox {...information} />
      </ScrollView>
    </Modal>
  );
}

// As high as its content, but never higher than the screen: the buttons stay within reach.
const styles = StyleSheet.create({ content: { flexGrow: 0 } });
