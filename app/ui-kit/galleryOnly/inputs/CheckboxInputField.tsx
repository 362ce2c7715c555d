import { StyleSheet, View, type ViewProps } from 'react-native';

import { Icon } from '#/ui-kit/components/drawings/Icon';
import { getCheckboxBorderColor, getRadioInnerColor } from '#/ui-kit/components/inputs/inputStyles';
import { colors, DefaultTheme } from '#/ui-kit/theme/theme';

type Props = ViewProps & { checked?: boolean };

/** A square check box; its children are the filling and the mark. */
export function CheckboxInputField({
  checked,
  disabled,
  error,
  style,
  ...props
}: Props & { disabled?: boolean; error?: boolean }) {
  const borderColor = getCheckboxBorderColor(DefaultTheme, checked, disabled, error);
  return <View {...props} style={[styles.box, { borderColor }, style]} />;
}

export function CheckboxInputFieldChecked({ checked, style, ...props }: Props) {
  const backgroundColor = getRadioInnerColor(DefaultTheme, checked);
  return <View {...props} style={[styles.filling, { backgroundColor }, style]} />;
}

export function CheckboxInputFieldTick() {
  return <Icon name="check" size={16} colorName="white" />;
}

/** The mark of a partly checked box. */
export function CheckboxInputFieldDash() {
  return <View style={styles.dash} />;
}

export function RoundedCheckboxContainer({ checked, style, ...props }: Props) {
  return <View {...props} style={[styles.disc, checked && styles.filledDisc, style]} />;
}

const styles = StyleSheet.create({
  box: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 4,
    userSelect: 'none',
  },
  filling: {
    width: '100%',
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    padding: 2,
  },
  dash: { width: 8, height: 2, margin: 'auto', backgroundColor: colors.white },
  disc: {
    flexDirection: 'row',
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.primary,
    borderRadius: 12,
  },
  filledDisc: { backgroundColor: colors.primary },
});
