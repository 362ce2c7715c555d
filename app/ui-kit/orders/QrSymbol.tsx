import { StyleSheet, View } from 'react-native';
import { encode } from 'uqr';

import { logError } from '#/core/logging/logger';
import { Path, Svg } from '#/ui-kit/components/drawings/svg';
import { colors } from '#/ui-kit/theme/theme';

/** The number of light modules around the code; without them scanners don't find it. */
const QUIET_ZONE = 4;

/** Draws all dark modules as one outline, as there would be gaps between separate shapes. */
function drawModules(value: string) {
  if (!value) return;
  try {
    const { size, data } = encode(value, { ecc: 'M', border: QUIET_ZONE });
    const squares = data.flatMap((row, y) =>
      row.map((isDark, x) => (isDark ? `M${x} ${y}h1v1h-1z` : '')),
    );
    return { size, outline: squares.join('') };
  } catch (error) {
    // The text is too long for a QR code.
    logError(error);
  }
}

/** The QR code for a text; an empty square if there is no text, or if it is too long. */
export function QrSymbol({ value = '', size }: { value?: string; size: number }) {
  const modules = drawModules(value);
  return (
    <View style={[styles.ground, { width: size, height: size }]}>
      {modules ? (
        <Svg width={size} height={size} viewBox={`0 0 ${modules.size} ${modules.size}`}>
          {/* High contrast can make the view behind it black, but leaves a drawing's own colours. */}
          <Path d={`M0 0h${modules.size}v${modules.size}H0z`} fill={colors.white} />
          <Path d={modules.outline} fill={colors.black} />
        </Svg>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ ground: { backgroundColor: colors.white } });
