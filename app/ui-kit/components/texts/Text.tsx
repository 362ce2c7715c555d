import { Children, memo, type ReactNode } from 'react';
import { Platform, StyleSheet, Text as PlatformText } from 'react-native';
import type { TextProps as PlatformTextProps, TextStyle } from 'react-native';

import { fontStyle } from '#/ui-kit/theme/fonts';
import { pixels } from '#/ui-kit/theme/lengths';
import {
  space,
  splitStyleProps,
  styleRules,
  textLayout,
  type SpaceProps,
  type TextLayoutProps,
} from '#/ui-kit/theme/styleProps';
import { colors, themeColor, typography } from '#/ui-kit/theme/theme';
import type {
  AnyColorName,
  FontWeight,
  TypographyName,
  TypographyPreset,
} from '#/ui-kit/theme/theme';

export type TextProps = PlatformTextProps &
  SpaceProps &
  TextLayoutProps & {
    type?: TypographyName;
    /** A theme colour; for a colour value use `style`. */
    color?: AnyColorName;
    fontFamily?: string;
    fontWeight?: FontWeight;
    textTransform?: TypographyPreset['textTransform'];
    underline?: boolean;
    strikeThrough?: boolean;
  };

const textRules = styleRules<keyof (SpaceProps & TextLayoutProps)>(space, textLayout);

function presetStyle(preset: TypographyPreset): TextStyle {
  return {
    ...fontStyle(preset.fontFamily, preset.fontWeight),
    fontSize: pixels(preset.fontSize),
    lineHeight: pixels(preset.lineHeight),
    textTransform: preset.textTransform,
    color: colors.primary,
  };
}

const presetStyles = StyleSheet.create(
  Object.fromEntries(
    Object.entries(typography).map(([name, preset]) => [name, presetStyle(preset)]),
  ) as Record<TypographyName, TextStyle>,
);

// At this size the longest words in the app's titles still fit on a line of a small phone.
const largestTitle = 48;

/** The limit for enlarging a title with the phone's text size, so that its words don't break. */
function maxScale(type: TypographyName): number | undefined {
  const size = pixels((typography[type] ?? typography.large).fontSize);
  return size > largestTitle / 2 ? Math.max(1, largestTitle / size) : undefined;
}

function decorationLine(underline?: boolean, strikeThrough?: boolean) {
  if (underline) return strikeThrough ? 'underline line-through' : 'underline';
  return strikeThrough ? 'line-through' : undefined;
}

/** Browsers would also underline the space at the end of a line. */
const withoutLastBlank =
  Platform.OS === 'web' ? ({ whiteSpace: 'pre-line' } as TextStyle) : undefined;

/** The props that change a preset; undefined for most texts, which have none. */
function overrides({
  type = 'medium',
  color,
  fontFamily,
  fontWeight,
  textTransform,
  underline,
  strikeThrough,
}: TextProps): TextStyle | undefined {
  const textDecorationLine = decorationLine(underline, strikeThrough);
  if (!color && !fontFamily && !fontWeight && !textTransform && !textDecorationLine) return;
  const preset = typography[type] ?? typography.large;
  const textColor = color ? themeColor(color) : colors.primary;
  return {
    color: textColor,
    ...((fontFamily || fontWeight) &&
      fontStyle(fontFamily || preset.fontFamily, fontWeight || preset.fontWeight)),
    ...(textTransform && { textTransform }),
    ...(textDecorationLine && { textDecorationLine, textDecorationColor: textColor }),
    ...(underline && withoutLastBlank),
  };
}

const isWords = (child: ReactNode) => typeof child === 'string' || typeof child === 'number';

/**
 * A browser that translates a page puts texts of its own in place of the app's, and React finds only
 * those again that are alone in their element.
 */
function keepTextsAlone(children: ReactNode): ReactNode {
  if (Platform.OS !== 'web' || !Array.isArray(children)) return children;
  const parts = Children.toArray(children);
  if (parts.every(isWords)) return parts.join('');
  return Children.map(children, (child) => (isWords(child) ? <span>{child}</span> : child));
}

/** The text that `Text` draws. */
export const StyledText = memo(function StyledText(props: TextProps) {
  const { type = 'medium', style, ...others } = props;
  const [computed, rest] = splitStyleProps(others, textRules);
  const { color, fontFamily, fontWeight, textTransform, underline, strikeThrough, ...inputs } =
    rest;
  return (
    <PlatformText
      maxFontSizeMultiplier={maxScale(type)}
      // Only browsers know levels. A heading has level 2, unless it names the screen.
      aria-level={inputs.accessibilityRole === 'header' ? 2 : undefined}
      {...inputs}
      style={[presetStyles[type] ?? presetStyles.large, overrides(props), computed, style]}
    >
      {keepTextsAlone(inputs.children)}
    </PlatformText>
  );
});

/** All text of the app: a typography preset, a theme colour and optional overrides. */
export function Text({ type = 'large', ...props }: TextProps) {
  return <StyledText type={type} {...props} />;
}
