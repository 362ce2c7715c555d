import { StyleSheet, View, type DimensionValue } from 'react-native';

import { Path, Svg } from '#/ui-kit/components/drawings/svg';
import type { Glyph } from '#/ui-kit/icons/glyph';

type Props = {
  glyph: Glyph;
  fill: string;
  width: DimensionValue;
  height: DimensionValue;
  testID?: string;
};

/** Draws one glyph; to draw one by name, use `Icon`. */
export function GlyphDrawing({ glyph, fill, width, height, testID }: Props) {
  if (glyph.round) {
    return (
      <View style={[styles.disc, { width, height }]} testID={testID}>
        <GlyphDrawing glyph={{ ...glyph, round: false }} fill={fill} width="100%" height="100%" />
      </View>
    );
  }
  return (
    <Svg
      viewBox={glyph.viewBox}
      width={String(width)}
      height={String(height)}
      fill={fill}
      testID={testID}
    >
      {glyph.paths.map((path, index) =>
        typeof path === 'string' ? (
          <Path key={index} d={path} />
        ) : path.strokeWidth ? (
          <Path
            key={index}
            d={path.d}
            fill="none"
            stroke={path.fill ?? fill}
            strokeWidth={path.strokeWidth}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        ) : (
          <Path key={index} d={path.d} fill={path.fill} />
        ),
      )}
    </Svg>
  );
}

const styles = StyleSheet.create({ disc: { borderRadius: 999, overflow: 'hidden' } });
