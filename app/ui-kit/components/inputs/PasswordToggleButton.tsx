import { StyleSheet, Text, type TextProps } from 'react-native';

import { Pressable, type PressableProps } from '#/ui-kit/components/layout/Pressable';
import { colors } from '#/ui-kit/theme/theme';

/** The button at the end of a field that shows or hides the password. */
export function PasswordToggleButton({ style, ...props }: PressableProps) {
  return (
    <Pressable accessibilityRole="button" hitSlop={12} {...props} style={[styles.button, style]} />
  );
}

export function PasswordToggleLabel({ style, ...props }: TextProps) {
  return <Text {...props} style={[styles.label, style]} />;
}

const styles = StyleSheet.create({
  button: { position: 'absolute', right: 0, bottom: 21, zIndex: 1 },
  label: { color: colors.inactiveGray, fontSize: 10 },
});
