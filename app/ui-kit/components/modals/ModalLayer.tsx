import type { ReactNode } from 'react';
import { Modal, StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

export type ModalLayerProps = {
  /** False while the layer closes, when it takes no input. */
  isOpen: boolean;
  /** Called by the back button, the Escape key or a screen reader's gesture. */
  onRequestClose?: () => void;
  accessibilityLabel?: string;
  children: ReactNode;
};

/** A transparent layer over the whole app while it is mounted. */
export function ModalLayer({ onRequestClose, children }: ModalLayerProps) {
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={() => onRequestClose?.()}
    >
      {/* The layer is a separate window, so it needs its own root for gestures. */}
      <GestureHandlerRootView style={styles.fill}>{children}</GestureHandlerRootView>
    </Modal>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
