import { StyleSheet, Text, View, type TextProps } from 'react-native';

import { Icon } from '#/ui-kit/components/drawings/Icon';
import { getInputColor, inputFont } from '#/ui-kit/components/inputs/inputStyles';
import { DefaultTheme } from '#/ui-kit/theme/theme';

type Props = TextProps & { disabled?: boolean; error?: boolean };

/** The error message of an input; nothing without an error. */
export function InputFeedbackMessage({ disabled, error, style, ...props }: Props) {
  if (!error) return null;
  const color = getInputColor(DefaultTheme, disabled, error);
  return <Text aria-live="polite" {...props} style={[styles.message, { color }, style]} />;
}

export function InputFeedbackMessageIcon() {
  return (
    <View style={styles.icon}>
      <Icon name="errorOutline" size={14} colorName="error" />
    </View>
  );
}

const styles = StyleSheet.create({
  message: {
    ...inputFont,
    fontSize: 12,
    alignSelf: 'flex-start',
    flexShrink: 1,
    paddingLeft: 5,
    paddingRight: 5,
  },
  icon: { top: 3, marginRight: 5 },
});
