import { StyleSheet, Text, View, type TextProps, type ViewProps } from 'react-native';

import { getFontSize, inputFont } from '#/ui-kit/components/inputs/inputStyles';
import { flexbox, splitStyleProps, styleRules, type FlexboxProps } from '#/ui-kit/theme/styleProps';
import { colors, spacing } from '#/ui-kit/theme/theme';

type WrapperProps = ViewProps & Pick<FlexboxProps, 'flex' | 'flexDirection'>;

const wrapperRules = styleRules<'flex' | 'flexDirection'>({
  flex: flexbox.flex,
  flexDirection: flexbox.flexDirection,
});

export function InputWrapper({ style, ...props }: WrapperProps) {
  const [computed, rest] = splitStyleProps(props, wrapperRules);
  return <View {...rest} style={[styles.inputWrapper, computed, style]} />;
}

export function FauxTextInputWrapper({ style, ...props }: ViewProps) {
  return <View {...props} style={[styles.underlined, style]} />;
}

/** A text that looks like a text input, for fields that open something else. */
export function FauxTextInput({ style, ...props }: TextProps) {
  return <Text {...props} style={[styles.text, style]} />;
}

const styles = StyleSheet.create({
  inputWrapper: { width: '100%', marginTop: spacing.xSmall, marginBottom: spacing.xSmall },
  underlined: {
    width: '100%',
    height: 32,
    marginTop: spacing.xSmall,
    marginBottom: spacing.xSmall,
    paddingBottom: spacing.xSmall,
    borderBottomWidth: 1,
    borderBottomColor: colors.primary,
  },
  text: { ...inputFont, fontSize: getFontSize('value'), color: colors.primary },
});
