import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

import { fontStyle } from '#/ui-kit/theme/fonts';
import { pixels } from '#/ui-kit/theme/lengths';
import {
  borderRadius as radii,
  buttons,
  fonts,
  spacing,
  themeColor,
  type AnyColorName,
  type ButtonSize,
  type ButtonType,
  type FontWeight,
} from '#/ui-kit/theme/theme';

export type ButtonStyleProps = {
  type?: ButtonType;
  size?: ButtonSize;
  disabled?: boolean | null;
  /** Looks disabled, but can still be pressed. */
  styledDisabled?: boolean;
  withPadding?: boolean;
  /** A theme colour that replaces the background of the button's type. */
  backgroundColor?: AnyColorName;
  borderRadius?: number;
  showShadow?: boolean;
  pressStyle?: StyleProp<ViewStyle>;
};

const labelFontSizes: Record<ButtonSize, number> = {
  xSmall: spacing.small,
  small: spacing.small,
  medium: 22,
  normal: spacing.medium,
  large: spacing.large,
};

/** How a button's container looks while nobody presses it. */
export function getButtonStyles({
  type = 'primary',
  size = 'normal',
  disabled,
  styledDisabled,
  withPadding = true,
  backgroundColor,
  borderRadius,
  showShadow,
}: ButtonStyleProps): ViewStyle {
  const palette = buttons[type][disabled || styledDisabled ? 'disabled' : 'normal'];
  const sides = size === 'normal' ? 0 : spacing.large;
  return {
    borderRadius: borderRadius || radii.xl,
    backgroundColor: themeColor(backgroundColor) ?? palette.backgroundColor,
    borderWidth: pixels(palette.borderWidth),
    borderStyle: 'solid',
    borderColor: palette.borderColor,
    justifyContent: 'center',
    ...(withPadding && {
      paddingTop: pixels(buttons.padding[size]),
      paddingBottom: pixels(buttons.padding[size]),
      minHeight: pixels(buttons.minHeight[size]),
    }),
    paddingLeft: sides,
    paddingRight: sides,
    ...(size === 'normal' && { alignSelf: 'stretch' }),
    ...(showShadow && { boxShadow: '0px 3px 10px rgba(0, 0, 0, 0.25)' }),
  };
}

/** The changes to a button's style while it is pressed. */
export function getButtonPressedStyle({
  type = 'primary',
  disabled,
  pressStyle,
}: ButtonStyleProps): StyleProp<ViewStyle> {
  if (disabled) return undefined;
  if (pressStyle) return pressStyle;
  const { backgroundColor, borderColor } = buttons[type].pressed;
  return { backgroundColor, borderColor };
}

export type ButtonTextStyleProps = {
  type?: ButtonType;
  size?: ButtonSize;
  disabled?: boolean | null;
  fontWeight?: FontWeight;
  /** Whether there is an icon beside the label. */
  icon?: boolean;
};

export function getButtonTextStyles({
  type = 'primary',
  size = 'normal',
  disabled,
  fontWeight = size === 'large' ? 'normal' : 'bold',
  icon,
}: ButtonTextStyleProps): TextStyle {
  return {
    ...fontStyle(fonts.roboto, fontWeight),
    textAlign: 'center',
    color: buttons[type][disabled ? 'disabled' : 'normal'].textColor,
    fontSize: labelFontSizes[size],
    ...(icon && { flexDirection: 'row', justifyContent: 'space-between' }),
  };
}
