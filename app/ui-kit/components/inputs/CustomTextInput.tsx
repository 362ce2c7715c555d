import { StyleSheet, TextInput, View } from 'react-native';

import { plainField } from '#/ui-kit/components/inputs/inputStyles';
import type { PlatformTextInputProps } from '#/ui-kit/components/inputs/TextInputField';
import { Text } from '#/ui-kit/components/texts/Text';
import { fontStyle } from '#/ui-kit/theme/fonts';
import { borderRadius, colors, spacing, typography } from '#/ui-kit/theme/theme';

type Props = PlatformTextInputProps & { label?: string };

/** A boxed text field of one line, with its label above it. */
export function CustomTextInput({ label, style, ...props }: Props) {
  return (
    <View>
      {label ? (
        <Text type="small" style={styles.label}>
          {label}
        </Text>
      ) : null}
      <TextInput
        accessibilityLabel={label}
        placeholderTextColor={colors.inactiveGray}
        {...props}
        style={[textInputStylesheet.textInput, style]}
      />
    </View>
  );
}

/** The style of the box, for fields with more than a label. */
export const textInputStylesheet = StyleSheet.create({
  textInput: {
    ...plainField,
    ...fontStyle(typography.large.fontFamily, typography.large.fontWeight),
    height: 50,
    paddingHorizontal: spacing.small,
    fontSize: 16,
    color: colors.primary,
    backgroundColor: colors.white,
    borderWidth: 1,
    borderColor: colors.lighterGray2,
    borderRadius: borderRadius.xs,
  },
});

const styles = StyleSheet.create({
  label: { marginBottom: 4 },
});
