import { ScrollView, StyleSheet, type ScrollViewProps } from 'react-native';

/** What a modal holds. It scrolls where texts are large or the screen is low: the buttons stay within reach. */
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
  content: { gap: 16 },
});
