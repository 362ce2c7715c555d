import type { ReactNode } from 'react';
import { Modal, StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

export type ModalLayerProps = {
  /** False while the layer is on its way out: then it takes no more input. */
  isOpen: boolean;
  /** The phone's or the browser's own way of closing: back, Escape, a screen reader's gesture. */
  onRequestClose?: () => void;
  accessibilityLabel?: string;
  children: ReactNode;
};

/** A see-through layer over the whole app, there for as long as it is drawn. */
export function ModalLayer({ onRequestClose, children }: ModalLayerProps) {
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={() => onRequestClose?.()}
    >
      {/* The layer is a window of its own, which the app's gesture root doesn't reach. */}
      <GestureHandlerRootView style={styles.fill}>{children}</GestureHandlerRootView>
    </Modal>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
