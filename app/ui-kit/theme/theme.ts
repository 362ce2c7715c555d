import { hexToRgba } from '#/ui-kit/theme/hexToRgba';

export const colors = {
  primary: '#202124',
  secondary: '#E4002B',
  error: '#E31E26',
  lightError: '#F9CACB',
  warning: '#FFB000',
  lightWarning: '#FFECC2',
  success: '#00875A',
  lightSuccess: '#D7FBC5',
  darkestGray: '#4C4D4F',
  darkGray: '#9B9B9B',
  slightlyDarkGray: '#A5A5A5',
  gray: '#DBDBDB',
  lightGray: '#E3E3E3',
  lighterGray: '#D8D8D8',
  lighterGray2: '#EAEAEA',
  ivory: '#F8F7F5',
  white: '#FFFFFF',
  backgroundColor: '#F8F7F5',
  blue: '#017AFF',
  transparent: 'transparent',
  black: '#000000',
  green: '#11815A',
  disabled: '#B6B6B6',
  available: '#212121',
  darkerGray: '#B6B6B6',
  inactiveGray: '#616161',
  brown: '#9E6900',
  oxbowBlack: '#212121',
  facebookBlue: '#4267B2',
  slightlyDarkError: '#FFF4F6',
  lightBlue: '#E9F3FD',
  lightGreen: '#F2FDF5',
  infoDarkBlue: '#044CB9',
} as const;

export type ColorName = keyof typeof colors;

/** A colour name that may come from marketing content, so it can be unknown. */
export type AnyColorName = ColorName | (string & {});

/** The theme's colour with this name; undefined if there is none. */
export function themeColor(name: AnyColorName | undefined): string | undefined {
  // `hasOwn`, as content could name its colour "constructor" and would get a function.
  return name && Object.hasOwn(colors, name) ? colors[name as ColorName] : undefined;
}

/** The distances between things, in pixels. */
export const spacing = { xSmall: 8, small: 12, medium: 16, large: 24, xLarge: 32 } as const;

export type ButtonPalette = {
  backgroundColor: string;
  borderColor: string;
  textColor: string;
  borderWidth: string;
};

export type ButtonType = 'primary' | 'secondary' | 'tertiary' | 'map' | 'transparent';
export type ButtonSize = 'xSmall' | 'small' | 'medium' | 'normal' | 'large';

function palette(backgroundColor: string, borderColor: string, textColor: string): ButtonPalette {
  return { backgroundColor, borderColor, textColor, borderWidth: '1px' };
}

const pressedRed = '#B60022';
const pressedBorder = '#494949';
const pressedBlack = hexToRgba(colors.oxbowBlack, 0.8);

const palettes: Record<ButtonType, Record<'normal' | 'pressed' | 'disabled', ButtonPalette>> = {
  primary: {
    normal: palette(colors.secondary, colors.secondary, colors.white),
    pressed: palette(pressedRed, pressedRed, colors.white),
    disabled: palette(colors.primary, colors.primary, colors.white),
  },
  secondary: {
    normal: palette(colors.oxbowBlack, colors.oxbowBlack, colors.white),
    pressed: palette(pressedBlack, pressedBlack, colors.white),
    disabled: palette(colors.oxbowBlack, colors.oxbowBlack, colors.white),
  },
  tertiary: {
    normal: palette(colors.white, colors.primary, colors.primary),
    pressed: palette(hexToRgba(colors.primary, 0.2), pressedBorder, colors.primary),
    disabled: palette(colors.white, colors.gray, hexToRgba(colors.primary, 0.5)),
  },
  map: {
    normal: palette(colors.white, colors.white, colors.secondary),
    pressed: palette(colors.lightGray, colors.lightGray, colors.secondary),
    disabled: palette(colors.white, colors.gray, hexToRgba(colors.secondary, 0.5)),
  },
  transparent: {
    normal: palette(colors.transparent, colors.primary, colors.primary),
    pressed: palette(colors.transparent, pressedBorder, colors.primary),
    disabled: palette(colors.transparent, colors.gray, hexToRgba(colors.primary, 0.5)),
  },
};

export const buttons = {
  padding: {
    xSmall: '4px',
    small: `${spacing.xSmall}px`,
    medium: '10px',
    normal: '14px',
    large: '20px',
  },
  minHeight: { xSmall: '16px', small: '30px', normal: '52px', medium: '55px', large: '70px' },
  ...palettes,
} as const;

export const fonts = {
  roboto: 'Roboto',
  robotoCondensed: 'Roboto Condensed',
  fira: 'Fira Sans Condensed',
  firaExtra: 'Fira Sans Extra Condensed',
} as const;

export type FontWeight =
  'normal' | 'medium' | 'bold' | 100 | 200 | 300 | 400 | 500 | 600 | 700 | 800 | 900;

export type TypographyPreset = {
  fontSize: string;
  lineHeight: string;
  textTransform: 'none' | 'uppercase';
  fontFamily: string;
  fontWeight: FontWeight;
};

function preset(
  fontSize: string,
  lineHeight: string,
  textTransform: TypographyPreset['textTransform'],
  fontFamily: string,
  fontWeight: FontWeight,
): TypographyPreset {
  return { fontSize, lineHeight, textTransform, fontFamily, fontWeight };
}

export const typography = {
  large: preset('16px', '24px', 'none', fonts.roboto, 'normal'),
  largeSemi: preset('16px', '24px', 'none', fonts.roboto, 'medium'),
  largeBold: preset('16px', '24px', 'none', fonts.roboto, 'bold'),
  firaBold30: preset('30px', '30px', 'none', fonts.firaExtra, 700),
  firaBold20: preset('20px', '21px', 'none', fonts.firaExtra, 700),
  qrCode: preset('24px', '32px', 'none', fonts.firaExtra, 'bold'),
  medium: preset('14px', '20px', 'none', fonts.roboto, 'normal'),
  mediumSemi: preset('14px', '20px', 'none', fonts.roboto, 'medium'),
  mediumBold: preset('14px', '20px', 'none', fonts.roboto, 'bold'),
  small: preset('12px', '20px', 'none', fonts.roboto, 'normal'),
  smallSemi: preset('12px', '17px', 'none', fonts.roboto, 'bold'),
  title: preset('24px', '30px', 'uppercase', fonts.firaExtra, 'bold'),
  titleSmall: preset('20px', '23px', 'uppercase', fonts.firaExtra, 'bold'),
  titleLarge: preset('32px', '38px', 'uppercase', fonts.firaExtra, 'bold'),
  subtitle: preset('16px', '24px', 'uppercase', fonts.firaExtra, 'bold'),
  subtitleLarge: preset('18px', '18px', 'uppercase', fonts.firaExtra, 'bold'),
  xSmallTitle: preset('12px', '15px', 'none', fonts.firaExtra, 'bold'),
  smallTitle: preset('14px', '26px', 'none', fonts.firaExtra, 'bold'),
  xlTitle: preset('56px', '64px', 'none', fonts.firaExtra, 'bold'),
  xxlText: preset('72px', '84px', 'none', fonts.firaExtra, 'bold'),
} as const;

export type TypographyName = keyof typeof typography;

export const inputs = {
  platform: {
    native: { label: { fontSize: '14px' }, value: { fontSize: '16px' } },
    web: { label: { fontSize: '16px' }, value: { fontSize: '16px' } },
  },
} as const;

export const breakpoints = { fullWidth: 1080 } as const;

export const borderRadius = {
  xxs: 1,
  xxsA: 2,
  xxsB: 3,
  xs: 4,
  xsA: 5,
  xsB: 6,
  xsC: 7,
  xsD: 8,
  xsE: 9,
  small: 10,
  smallA: 12,
  smallB: 16,
  medium: 20,
  large: 30,
  xl: 50,
  xlA: 66,
  xxl: 100,
} as const;

/** The app's only theme. It never changes, so components can use its values as constants. */
export const DefaultTheme = {
  colors,
  // With units, as its other lengths.
  spacing: {
    xSmall: `${spacing.xSmall}px`,
    small: `${spacing.small}px`,
    medium: `${spacing.medium}px`,
    large: `${spacing.large}px`,
    xLarge: `${spacing.xLarge}px`,
  },
  buttons,
  typography,
  inputs,
  breakpoints,
  borderRadius,
} as const;

export type Theme = typeof DefaultTheme;
