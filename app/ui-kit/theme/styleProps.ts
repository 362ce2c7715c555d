import type { TextStyle, ViewStyle } from 'react-native';

import {
  fontSizeScale,
  fromScale,
  spaceScale,
  toNativeLength,
  type Length,
} from '#/ui-kit/theme/lengths';
import { themeColor, type AnyColorName } from '#/ui-kit/theme/theme';

type NativeStyle = Record<string, unknown>;
type Write = (style: NativeStyle, value: Length) => void;

const sides = ['Top', 'Right', 'Bottom', 'Left'] as const;
const sidesX = ['Right', 'Left'] as const;
const sidesY = ['Top', 'Bottom'] as const;

function write(keys: readonly string[], read: (value: Length) => unknown): Write {
  return (style, value) => {
    const native = read(value);
    for (const key of keys) style[key] = native;
  };
}

function readMargin(value: Length) {
  if (typeof value !== 'number' || value >= 0) return fromScale(spaceScale, value);
  return -(spaceScale[-value] ?? -value);
}

const readSpace = (value: Length) => fromScale(spaceScale, value);
const readColor = (value: Length) => themeColor(String(value)) ?? value;
const readWidth = (value: Length) =>
  typeof value === 'number' && value > 0 && value <= 1 ? `${value * 100}%` : toNativeLength(value);

// Sets all four sides, as on phones `paddingHorizontal` takes precedence over a later `padding`.
const margin = (names: readonly string[]) =>
  write(
    names.map((side) => `margin${side}`),
    readMargin,
  );
const padding = (names: readonly string[]) =>
  write(
    names.map((side) => `padding${side}`),
    readSpace,
  );
const length = (key: string) => write([key], toNativeLength);
const color = (key: string) => write([key], readColor);
const asWritten = (key: string) => write([key], (value) => value);

/** Splits "1px solid #DBDBDB" into width, style and colour. */
function border(side: '' | (typeof sides)[number]): Write {
  return (style, value) => {
    if (value === 0 || value === 'none') {
      style[`border${side}Width`] = 0;
      return;
    }
    const [width, kind, ...rest] = String(value).split(' ');
    style[`border${side}Width`] = toNativeLength(width ?? 0);
    if (kind) style.borderStyle = kind;
    if (rest.length > 0) style[`border${side}Color`] = readColor(rest.join(' '));
  };
}

const flex: Write = (style, value) => {
  const [grow, shrink, basis] = String(value).trim().split(/\s+/);
  if (shrink === undefined) {
    style.flex = Number(grow);
    return;
  }
  style.flexGrow = Number(grow);
  style.flexShrink = Number(shrink);
  if (basis) style.flexBasis = toNativeLength(basis);
};

// In each group the special names come after the general ones, and replace them.

export const space = {
  m: margin(sides),
  margin: margin(sides),
  mx: margin(sidesX),
  my: margin(sidesY),
  marginY: margin(sidesY),
  mt: margin(['Top']),
  marginTop: margin(['Top']),
  mr: margin(['Right']),
  marginRight: margin(['Right']),
  mb: margin(['Bottom']),
  marginBottom: margin(['Bottom']),
  ml: margin(['Left']),
  marginLeft: margin(['Left']),
  p: padding(sides),
  padding: padding(sides),
  px: padding(sidesX),
  paddingX: padding(sidesX),
  py: padding(sidesY),
  paddingY: padding(sidesY),
  pt: padding(['Top']),
  paddingTop: padding(['Top']),
  pr: padding(['Right']),
  paddingRight: padding(['Right']),
  pb: padding(['Bottom']),
  paddingBottom: padding(['Bottom']),
  pl: padding(['Left']),
  paddingLeft: padding(['Left']),
};

export const flexbox = {
  alignItems: asWritten('alignItems'),
  alignContent: asWritten('alignContent'),
  justifyContent: asWritten('justifyContent'),
  flexWrap: asWritten('flexWrap'),
  flexDirection: asWritten('flexDirection'),
  flex,
  flexGrow: asWritten('flexGrow'),
  flexShrink: asWritten('flexShrink'),
  flexBasis: length('flexBasis'),
  justifySelf: asWritten('justifySelf'),
  alignSelf: asWritten('alignSelf'),
  order: asWritten('order'),
};

export const layout = {
  width: write(['width'], readWidth),
  height: length('height'),
  minWidth: length('minWidth'),
  minHeight: length('minHeight'),
  maxWidth: length('maxWidth'),
  maxHeight: length('maxHeight'),
  overflow: asWritten('overflow'),
  display: asWritten('display'),
};

export const borders = {
  border: border(''),
  borderWidth: length('borderWidth'),
  borderStyle: asWritten('borderStyle'),
  borderColor: color('borderColor'),
  borderRadius: length('borderRadius'),
  borderTop: border('Top'),
  borderTopWidth: length('borderTopWidth'),
  borderTopColor: color('borderTopColor'),
  borderRight: border('Right'),
  borderRightWidth: length('borderRightWidth'),
  borderRightColor: color('borderRightColor'),
  borderBottom: border('Bottom'),
  borderBottomWidth: length('borderBottomWidth'),
  borderBottomColor: color('borderBottomColor'),
  borderLeft: border('Left'),
  borderLeftWidth: length('borderLeftWidth'),
  borderLeftColor: color('borderLeftColor'),
  borderTopLeftRadius: length('borderTopLeftRadius'),
  borderTopRightRadius: length('borderTopRightRadius'),
  borderBottomLeftRadius: length('borderBottomLeftRadius'),
  borderBottomRightRadius: length('borderBottomRightRadius'),
};

const colorProps = {
  color: color('color'),
  bg: color('backgroundColor'),
  backgroundColor: color('backgroundColor'),
  opacity: asWritten('opacity'),
};

export const position = {
  position: asWritten('position'),
  zIndex: asWritten('zIndex'),
  top: write(['top'], readSpace),
  right: write(['right'], readSpace),
  bottom: write(['bottom'], readSpace),
  left: write(['left'], readSpace),
};

export const textLayout = {
  fontSize: write(['fontSize'], (value) => fromScale(fontSizeScale, value)),
  lineHeight: length('lineHeight'),
  letterSpacing: length('letterSpacing'),
  textAlign: asWritten('textAlign'),
  alignSelf: asWritten('alignSelf'),
};

export type SpaceProps = { [Name in keyof typeof space]?: Length };
export type FlexboxProps = Pick<
  ViewStyle,
  'alignItems' | 'alignContent' | 'justifyContent' | 'flexWrap' | 'flexDirection' | 'alignSelf'
> & {
  flex?: Length;
  flexGrow?: number;
  flexShrink?: number;
  flexBasis?: Length;
  justifySelf?: string;
  order?: number;
};
export type LayoutProps = Pick<ViewStyle, 'overflow' | 'display'> & {
  [Name in Exclude<keyof typeof layout, 'overflow' | 'display'>]?: Length;
};
type BorderProps = Pick<ViewStyle, 'borderStyle'> & {
  [Name in Exclude<keyof typeof borders, 'borderStyle'>]?: Name extends `${string}Color`
    ? AnyColorName
    : Length;
};
type ColorProps = {
  color?: AnyColorName;
  bg?: AnyColorName;
  backgroundColor?: AnyColorName;
  opacity?: number;
};
type PositionProps = Pick<ViewStyle, 'position' | 'zIndex'> & {
  top?: Length;
  right?: Length;
  bottom?: Length;
  left?: Length;
};
export type TextLayoutProps = Pick<TextStyle, 'textAlign' | 'alignSelf'> & {
  fontSize?: Length;
  lineHeight?: Length;
  letterSpacing?: Length;
};

/** The style props that the kit's `View` takes in addition to those of a plain view. */
export type StyleProps = SpaceProps &
  FlexboxProps &
  LayoutProps &
  BorderProps &
  ColorProps &
  PositionProps;

type StyleRules<Name extends string> = ReadonlyMap<string, { rank: number; write: Write }> & {
  readonly names?: Name;
};

/** Combines groups of style props into the rules for `splitStyleProps`. */
export function styleRules<Name extends string>(
  ...groups: Partial<Record<Name, Write>>[]
): StyleRules<Name> {
  const entries = groups.flatMap((group) => Object.entries<Write | undefined>(group));
  return new Map(
    entries.flatMap(([name, writeStyle], rank) =>
      writeStyle ? [[name, { rank, write: writeStyle }]] : [],
    ),
  );
}

export const spaceRules = styleRules<keyof SpaceProps>(space);
export const flexboxRules = styleRules<keyof FlexboxProps>(flexbox);
export const spaceAndFlexboxRules = styleRules<keyof (SpaceProps & FlexboxProps)>(space, flexbox);
export const allRules = styleRules<keyof StyleProps>(
  space,
  flexbox,
  layout,
  borders,
  colorProps,
  position,
);

/**
 * Splits a component's props into the style from its style props, and all other props. Style props
 * must not reach a platform view, which itself reads some of these names.
 */
export function splitStyleProps<Props extends object, Name extends string>(
  props: Props,
  rules: StyleRules<Name>,
): [TextStyle | undefined, Omit<Props, Name>] {
  const rest: Record<string, unknown> = {};
  const found: { rank: number; write: Write; value: Length }[] = [];
  for (const [name, value] of Object.entries(props)) {
    const rule = rules.get(name);
    if (!rule) rest[name] = value;
    else if (value != null) found.push({ rank: rule.rank, write: rule.write, value });
  }
  if (found.length > 1) found.sort((one, other) => one.rank - other.rank);
  const style: NativeStyle = {};
  for (const { write: writeStyle, value } of found) writeStyle(style, value);
  return [found.length > 0 ? style : undefined, rest as Omit<Props, Name>];
}

/** The style from the style props among `props`. */
export function styleOf(props: StyleProps): TextStyle | undefined {
  return splitStyleProps(props, allRules)[0];
}
