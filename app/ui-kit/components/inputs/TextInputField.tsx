import type { ComponentPropsWithRef } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';

import { Icon } from '#/ui-kit/components/drawings/Icon';
import {
  getBorderColor,
  getFontSize,
  getInputColor,
  plainField,
} from '#/ui-kit/components/inputs/inputStyles';
import { DefaultTheme } from '#/ui-kit/theme/theme';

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

/** An underlined text field without label and message. */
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
    ...plainField,
    width: '100%',
    fontSize: getFontSize('value'),
    marginTop: INPUT_FIELD_MARGIN,
    marginBottom: INPUT_FIELD_MARGIN,
    paddingLeft: 0,
    paddingRight: 0,
    zIndex: 1,
  },
  besideToggle: { paddingRight: 40 },
  calendar: { position: 'absolute', right: 0, bottom: 16, zIndex: 2, pointerEvents: 'none' },
  padded: { paddingBottom: INPUT_FIELD_PADDING_BOTTOM },
});
