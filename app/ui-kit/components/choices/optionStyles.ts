import type { IconName } from '#/ui-kit/icons/iconNames';
import { themeColor, type AnyColorName } from '#/ui-kit/theme/theme';

/** The colour of an option's text, border or icon; a disabled option never looks selected. */
export function selectColorName<Color extends AnyColorName | undefined>(
  normalColor: Color,
  selectedColor: Color,
  disabledColor: Color,
  disabled: boolean,
  selected: boolean,
): Color {
  if (disabled) return disabledColor;
  return selected ? selectedColor : normalColor;
}

/** The radio mark of an option. */
export function selectIcon(disabled: boolean, selected: boolean): IconName {
  if (disabled) return 'optionSelectDisabled';
  return selected ? 'checkedRadioButton' : 'emptyRadioButton';
}

export function indicatorIconColor(disabled: boolean, selected: boolean): AnyColorName {
  return selectColorName('black', 'black', 'gray', disabled, selected);
}

export function iconActiveColorName(colorName: AnyColorName, disabled: boolean): AnyColorName {
  return disabled ? 'gray' : colorName;
}

export function activeTextColor(
  colorName: AnyColorName | undefined,
  disabled: boolean,
): AnyColorName | undefined {
  return disabled ? 'gray' : colorName;
}

export function itemBackgroundColor(colorName: AnyColorName): string | undefined {
  return themeColor(colorName);
}
