import { createContext, useContext, type ReactNode } from 'react';

import '#/ui-kit/components/modals/dialogFocus';
import '#/ui-kit/theme/bundledFonts';
import { DefaultTheme, type Theme } from '#/ui-kit/theme/theme';

export const ThemeContext = createContext<Theme | undefined>(undefined);

type Props = { theme?: Theme; children?: ReactNode };

/** Provides the theme for `useTheme`. */
export function CustomThemeProvider({ theme = DefaultTheme, children }: Props) {
  return <ThemeContext value={theme}>{children}</ThemeContext>;
}

/** The current theme; undefined outside a `CustomThemeProvider`. */
export function useTheme(): Theme | undefined {
  return useContext(ThemeContext);
}
