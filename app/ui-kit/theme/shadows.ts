import type { ViewStyle } from 'react-native';

import { hexToRgba } from '#/ui-kit/theme/hexToRgba';
import { DefaultTheme, type Theme } from '#/ui-kit/theme/theme';

type Shadow = Pick<ViewStyle, 'boxShadow'>;

/** The shadow under cards, modal boxes and header bars. */
export function getBoxShadow(theme: Theme = DefaultTheme): Shadow {
  return { boxShadow: `0px 2px 6px ${hexToRgba(theme.colors.primary, 0.24)}` };
}

/** The softer shadow around a card. */
export function getFullBoxShadow(): Shadow {
  return { boxShadow: '0px 4px 9px rgba(0, 0, 0, 0.15)' };
}
