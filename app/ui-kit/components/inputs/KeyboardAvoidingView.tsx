import {
  KeyboardAvoidingView as PlatformKeyboardAvoidingView,
  Platform,
  StyleSheet,
  type KeyboardAvoidingViewProps,
} from 'react-native';

export const styles = StyleSheet.create({ defaultStyle: { flex: 1 } });

/** Keeps what it holds above the keyboard. A given `style` replaces the default one. */
export function KeyboardAvoidingView(props: KeyboardAvoidingViewProps) {
  return (
    <PlatformKeyboardAvoidingView
      style={styles.defaultStyle}
      keyboardVerticalOffset={20}
      behavior={Platform.OS === 'ios' ? 'padding' : 'height'}
      {...props}
    />
  );
}
