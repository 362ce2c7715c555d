import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { Modal } from '#/ui-kit/components/modals/Modal';
import type { ModalProps } from '#/ui-kit/components/modals/Modal';

/** A question over the menu. It reports its end also when its screen is closed before it has left. */
export function PromptModal({ onModalHide, children, ...modal }: ModalProps) {
  const reportEnd = useEffectEvent(() => onModalHide?.());
  useEffect(() => () => reportEnd(), []);

  return (
    <Modal {...modal} onModalHide={onModalHide}>
      <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
        {children}
      </ScrollView>
    </Modal>
  );
}

const styles = StyleSheet.create({
  // As high as its content, but never higher than the screen: the buttons stay within reach.
  scroll: { flexGrow: 0 },
  content: { gap: 16 },
});
