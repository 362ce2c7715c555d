import type { ComponentPropsWithRef } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';

import { Icon } from '#/ui-kit/components/Icon';
import {
  getBorderColor,
  getFontSize,
  getInputColor,
  inputFont,
} from '#/ui-kit/components/inputLooks';
import { colors, DefaultTheme } from '#/ui-kit/theme/theme';

export const INPUT_FIELD_PADDING_BOTTOM = 8;
export const INPUT_FIELD_MARGIN = 8;

export type PlatformTextInputProps = ComponentPropsWithRef<typeof TextInput>;

type Props = PlatformTextInputProps & {
  disabled?: boolean;
  error?: boolean;
  showPasswordToggle?: boolean;
  disableBorderBottom?: boolean;
  disablePaddingBottom?: boolean;
};

/** The underlined text field alone. */
export function TextInputField({
  disabled,
  error,
  showPasswordToggle,
  disableBorderBottom,
  disablePaddingBottom,
  style,
  ...props
}: Props) {
  return (
    <TextInput
      {...props}
      style={[
        styles.field,
        { color: getInputColor(DefaultTheme, disabled, error) },
        showPasswordToggle && styles.besideToggle,
        !disablePaddingBottom && styles.padded,
        !disableBorderBottom && {
          borderBottomWidth: 1,
          borderBottomColor: getBorderColor(error, DefaultTheme),
        },
        style,
      ]}
    />
  );
}

export function TextInputFieldCalendarIcon() {
  return (
    <View style={styles.calendar}>
      <Icon name="calendar" size={20} colorName="primary" />
    </View>
  );
}

const styles = StyleSheet.create({
  field: {
    ...inputFont,
    width: '100%',
    fontSize: getFontSize('value'),
    marginTop: INPUT_FIELD_MARGIN,
    marginBottom: INPUT_FIELD_MARGIN,
    // Android gives its fields paddings of their own.
    paddingTop: 0,
    paddingBottom: 0,
    paddingLeft: 0,
    paddingRight: 0,
    zIndex: 1,
    // Browsers draw their own ring unless it has a style.
    outlineStyle: 'solid',
    outlineColor: colors.transparent,
  },
  besideToggle: { paddingRight: 40 },
  calendar: { position: 'absolute', right: 0, bottom: 16, zIndex: 2, pointerEvents: 'none' },
  padded: { paddingBottom: INPUT_FIELD_PADDING_BOTTOM },
});
