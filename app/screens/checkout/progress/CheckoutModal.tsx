import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { Modal } from '#/ui-kit/components/modals/Modal';
import { spacing } from '#/ui-kit/theme/theme';

type Props = {
  isVisible: boolean;
  /** For screen readers. */
  title: string;
  /** Without it the customer can't close the modal. */
  onClose?: () => void;
  children: ReactNode;
};

/** Covers a checkout while an order is on its way, and when it has failed. */
export function CheckoutModal({ isVisible, title, onClose, children }: Props) {
  const { height } = useWindowDimensions();
  return (
    <Modal
      type="normal"
      isMobile
      isVisible={isVisible}
      onClose={onClose}
      accessibilityLabel={title}
    >
      <ScrollView
        showsVerticalScrollIndicator={false}
        style={[styles.scroll, { maxHeight: height * 0.7 }]}
      >
        <View style={styles.content}>{children}</View>
      </ScrollView>
    </Modal>
  );
}

const styles = StyleSheet.create({
  scroll: { flexGrow: 0, marginTop: spacing.medium },
  content: { minHeight: 300 },
});
