import { useEffect } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

import type { ModalLayerProps } from '#/ui-kit/components/modals/ModalLayer';

/**
 * A transparent layer over the whole app while it is mounted. It isn't a native modal, as iOS shows
 * only one of those at a time and silently drops the next one, such as an alert over a modal screen
 * or a dialog that follows another.
 */
export function ModalLayer({ isOpen, onRequestClose, children }: ModalLayerProps) {
  // Unlike a native modal, the layer would be covered by an open keyboard.
  useEffect(() => Keyboard.dismiss(), []);

  // Without `pointerEvents`, so that a closing layer still takes the second of two quick taps.
  return (
    <FullWindowOverlay>
      <View
        accessibilityViewIsModal={isOpen}
        accessibilityElementsHidden={!isOpen}
        onAccessibilityEscape={onRequestClose}
        style={styles.fill}
      >
        {children}
      </View>
    </FullWindowOverlay>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
