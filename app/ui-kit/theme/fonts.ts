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

/** The name under which Android knows a family in one weight: "FiraSansExtraCondensed-Bold". */
export function getAndroidFontName(family: string, weight: FontWeight = 'normal'): string {
  return `${family.replace(/\s+/g, '')}-${weightWords[weight] ?? weight}`;
}

/**
 * The style that draws a family in a weight. Every text that names a family goes through here:
 * Android finds carried fonts by a name that holds the weight.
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
    // Until a browser has fetched the font it draws the text in the next one of the list.
    fontFamily: platform === 'web' ? `${family}, sans-serif` : family,
    fontWeight: weight === 'medium' ? 500 : weight,
  };
}
