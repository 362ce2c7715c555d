import { StyleSheet, Text, View, type TextProps, type ViewProps } from 'react-native';

import { getFontSize } from '#/ui-kit/components/inputs/inputStyles';
import { Pressable, type PressableProps } from '#/ui-kit/components/layout/Pressable';
import { fontStyle } from '#/ui-kit/theme/fonts';
import { colors, fonts } from '#/ui-kit/theme/theme';

/** Keeps a picker at the bottom of the screen. */
export function PickerBottomFixer({ style, ...props }: ViewProps) {
  return <View {...props} style={[styles.fixer, style]} />;
}

export function ClosePickerButton(props: Omit<PressableProps, 'style'>) {
  return <Pressable accessibilityRole="button" {...props} style={styles.button} />;
}

export function ClosePickerText({ style, ...props }: TextProps) {
  return <Text {...props} style={[styles.text, style]} />;
}

const styles = StyleSheet.create({
  fixer: { position: 'absolute', bottom: 0, width: '100%', backgroundColor: colors.white },
  button: {
    width: '100%',
    alignItems: 'flex-end',
    padding: 10,
    backgroundColor: colors.white,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: colors.lightGray,
    borderTopLeftRadius: 0,
    borderTopRightRadius: 0,
  },
  text: { ...fontStyle(fonts.roboto, 500), fontSize: getFontSize('value'), color: colors.primary },
});
