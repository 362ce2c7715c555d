import { Platform, type TextStyle } from 'react-native';

import type { FontWeight } from '#/ui-kit/theme/theme';

const weightWords: Partial<Record<FontWeight, string>> = {
  700: 'Bold',
  bold: 'Bold',
  500: 'Medium',
  medium: 'Medium',
  400: 'Regular',
  normal: 'Regular',
};

/** Android's name for a font family in one weight: "FiraSansExtraCondensed-Bold". */
export function getAndroidFontName(family: string, weight: FontWeight = 'normal'): string {
  return `${family.replace(/\s+/g, '')}-${weightWords[weight] ?? weight}`;
}

/**
 * The style for a font family in one weight. Always use this to set a family, as Android finds
 * fonts by a name that includes the weight.
 */
export function fontStyle(
  family: string,
  weight: FontWeight | undefined,
  platform: typeof Platform.OS = Platform.OS,
): Pick<TextStyle, 'fontFamily' | 'fontWeight'> {
  if (platform === 'android') {
    return { fontFamily: getAndroidFontName(family, weight), fontWeight: 'normal' };
  }
  return {
    // Until a browser has loaded the font, it uses the next one in the list.
    fontFamily: platform === 'web' ? `${family}, sans-serif` : family,
    fontWeight: weight === 'medium' ? 500 : weight,
  };
}
