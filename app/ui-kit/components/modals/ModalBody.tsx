import { ScrollView, StyleSheet, type ScrollViewProps } from 'react-native';

import { spacing } from '#/ui-kit/theme/theme';

/** A modal's content. It scrolls on a low screen, so that the buttons stay visible. */
export function ModalBody({ style, contentContainerStyle, ...props }: ScrollViewProps) {
  return (
    <ScrollView
      {...props}
      style={[styles.scroll, style]}
      contentContainerStyle={[styles.content, contentContainerStyle]}
    />
  );
}

const styles = StyleSheet.create({
  // As high as its content, but never higher than the box around it.
  scroll: { flexGrow: 0 },
  content: { gap: spacing.medium },
});
