import { useEffect } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

import type { ModalLayerProps } from '#/ui-kit/components/modals/ModalLayer';

/**
 * A see-through layer over the whole app, there for as long as it is drawn. It is no native modal:
 * iOS shows one of those at a time and silently drops the next, be it an alert over a modal screen
 * or a dialog that follows another.
 */
export function ModalLayer({ isOpen, onRequestClose, children }: ModalLayerProps) {
  // Unlike a native modal, the layer would lie under the keyboard of the screen below.
  useEffect(() => Keyboard.dismiss(), []);

  return (
    <FullWindowOverlay>
      <View
        accessibilityViewIsModal
        onAccessibilityEscape={onRequestClose}
        pointerEvents={isOpen ? 'auto' : 'none'}
        style={styles.fill}
      >
        {children}
      </View>
    </FullWindowOverlay>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
