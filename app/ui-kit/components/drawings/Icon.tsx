import { View, type DimensionValue } from 'react-native';

import { GlyphDrawing } from '#/ui-kit/components/drawings/GlyphDrawing';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { drawnGlyphs } from '#/ui-kit/icons/drawnGlyphs';
import type { Glyph } from '#/ui-kit/icons/glyph';
import { glyphs } from '#/ui-kit/icons/glyphs';
import type { IconName } from '#/ui-kit/icons/iconNames';
import { getHitSlop } from '#/ui-kit/theme/getHitSlop';
import { colors, themeColor, type AnyColorName } from '#/ui-kit/theme/theme';

export type IconProps = {
  /** One of `IconNames`. Content from the services may send other names, which draw nothing. */
  name: IconName | (string & {});
  /** A colour value, used as written. */
  color?: string;
  colorName?: AnyColorName;
  size?: DimensionValue;
  width?: DimensionValue;
  height?: DimensionValue;
  disabled?: boolean;
  disabledColorName?: AnyColorName;
  onPress?: () => void;
  /** What the icon means, for screen readers; without it they skip the icon. */
  accessibilityLabel?: string;
  testID?: string;
};

const allGlyphs: Record<IconName, Glyph> = { ...glyphs, ...drawnGlyphs };

function findGlyph(name: string): Glyph | undefined {
  // `hasOwn`, as content could name its icon "constructor" and would get a function.
  return Object.hasOwn(allGlyphs, name) ? allGlyphs[name as IconName] : undefined;
}

function fillOf({ name, color, colorName, disabled, disabledColorName }: IconProps): string {
  if (disabled) return themeColor(disabledColorName ?? 'darkGray') ?? colors.darkGray;
  // The brand's logo is red by default.
  if (name === 'vexa' && colorName === '') return colors.secondary;
  return color || themeColor(colorName) || colors.primary;
}

/** An icon by name, in one colour; with `onPress` it is a button. */
export function Icon(props: IconProps) {
  const {
    name,
    size = 24,
    width = size,
    height = size,
    disabled,
    onPress,
    testID,
    accessibilityLabel,
  } = props;
  const glyph = findGlyph(name);
  if (!glyph) {
    console.warn(`Invalid icon name ${name}`);
    return null;
  }

  const drawing = { glyph, fill: fillOf(props), width, height };
  if (!onPress) {
    const plain = <GlyphDrawing {...drawing} testID={testID} />;
    if (!accessibilityLabel) return plain;
    return (
      <View accessibilityRole="image" accessibilityLabel={accessibilityLabel}>
        {plain}
      </View>
    );
  }
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      disabled={disabled}
      hitSlop={Math.max(getHitSlop(width), getHitSlop(height))}
      onPress={onPress}
      testID={testID}
    >
      <GlyphDrawing {...drawing} />
    </Pressable>
  );
}
