import { ScrollView, StyleSheet } from 'react-native';

import { InformationBox, type InformationBoxProps } from '#/ui-kit/components/cards/InformationBox';
import { Modal } from '#/ui-kit/components/modals/Modal';

type Props = InformationBoxProps & {
  isVisible: boolean;
  /** Without it the modal can't be closed. */
  onClose?: () => void;
  /** Called by Android's back button and the Escape key; by default `onClose`. */
  onBackButtonPress?: () => void;
  /** Called when a link is about to open a page beneath; by default what the back button calls. */
  onLinkOpen?: () => void;
  /** Shows the small round close button. */
  showClose?: boolean;
  avoidKeyboard?: boolean;
  /** For screen readers; by default the title. */
  accessibilityLabel?: string;
  testID?: string;
};

/** A dialog that shows that something is in progress, and then its result. */
export function LoadingModal({
  isVisible,
  onClose,
  onBackButtonPress,
  onLinkOpen,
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
      onLinkOpen={onLinkOpen}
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

// As high as its content, but never higher than the screen, so that the buttons stay visible.
const styles = StyleSheet.create({ content: { flexGrow: 0 } });
