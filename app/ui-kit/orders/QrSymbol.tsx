import { StyleSheet, View } from 'react-native';
import { encode } from 'uqr';

import { logError } from '#/core/logging/logger';
import { Path, Svg } from '#/ui-kit/components/drawings/svg';
import { colors } from '#/ui-kit/theme/theme';

/** Light modules around a symbol, without which scanners overlook it. */
const QUIET_ZONE = 4;

/** The dark modules in one outline, since separate shapes would show seams. */
function drawModules(value: string) {
  if (!value) return;
  try {
    const { size, data } = encode(value, { ecc: 'M', border: QUIET_ZONE });
    const squares = data.flatMap((row, y) =>
      row.map((isDark, x) => (isDark ? `M${x} ${y}h1v1h-1z` : '')),
    );
    return { size, outline: squares.join('') };
  } catch (error) {
    // It holds more than a symbol can.
    logError(error);
  }
}

/** A text as a square that scanners read; the square stays empty when there is nothing to read. */
export function QrSymbol({ value = '', size }: { value?: string; size: number }) {
  const modules = drawModules(value);
  return (
    <View style={[styles.ground, { width: size, height: size }]}>
      {modules ? (
        <Svg width={size} height={size} viewBox={`0 0 ${modules.size} ${modules.size}`}>
          <Path d={modules.outline} fill={colors.black} />
        </Svg>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ ground: { backgroundColor: colors.white } });
