import { Platform, type TextStyle } from 'react-native';

import { fontStyle } from '#/ui-kit/theme/fonts';
import { pixels } from '#/ui-kit/theme/lengths';
import { fonts, inputs, type Theme } from '#/ui-kit/theme/theme';

/** The font size of an input's label or value on this platform, in pixels. */
export function getFontSize(role: 'label' | 'value'): number {
  return pixels(inputs.platform[Platform.OS === 'web' ? 'web' : 'native'][role].fontSize);
}

/** The font size of a search field. Below 16 pixels, phones' browsers would zoom into the field. */
export function getSearchFontSize(size: number): number {
  return Platform.OS === 'web' ? Math.max(16, size) : size;
}

export const inputFont: TextStyle = fontStyle(fonts.roboto, 'normal');

/** A text field without the platforms' default decoration. */
export const plainField: TextStyle = {
  ...inputFont,
  // Android's default padding would cut off the text in low fields.
  paddingTop: 0,
  paddingBottom: 0,
  // Without an outline style browsers would draw their own.
  outlineStyle: 'solid',
  outlineColor: 'transparent',
};

export function getInputColor({ colors }: Theme, disabled?: boolean, error?: boolean): string {
  if (error) return colors.error;
  return disabled ? colors.gray : colors.primary;
}

export function getBorderColor(error: boolean | undefined, { colors }: Theme): string {
  return error ? colors.error : colors.primary;
}

export function getRadioBorderColor(
  { colors }: Theme,
  checked?: boolean,
  disabled?: boolean,
  error?: boolean,
): string {
  if (error) return colors.error;
  return disabled || checked ? colors.gray : colors.primary;
}

export function getCheckboxBorderColor(
  { colors }: Theme,
  checked?: boolean,
  disabled?: boolean,
  error?: boolean,
): string {
  if (error) return colors.error;
  return checked && !disabled ? colors.secondary : colors.gray;
}

export function getRadioInnerColor({ colors }: Theme, checked?: boolean): string {
  return checked ? colors.secondary : colors.transparent;
}
