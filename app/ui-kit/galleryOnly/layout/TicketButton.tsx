import { StyleSheet, View } from 'react-native';

import { GlyphDrawing } from '#/ui-kit/components/drawings/GlyphDrawing';
import { Text } from '#/ui-kit/components/texts/Text';
import { ticketOutline } from '#/ui-kit/icons/drawnGlyphs';
import { colors, fonts, spacing } from '#/ui-kit/theme/theme';

const ticket = {
  viewBox: '0 0 216 54',
  paths: [
    ticketOutline,
    {
      d: 'M6.89 27H208.21A7.8 7.895 0 0 0 216 34.41V50.04A3 3 0 0 1 213 53.04H3A3 3 0 0 1 0 50.04V34.41A6.9 7.895 0 0 0 6.89 27Z',
      fill: '#CF0027',
    },
  ],
};

/** A red ticket with a call to action. */
export function TicketButton({ text }: { text: string }) {
  return (
    <View style={styles.box}>
      <View style={StyleSheet.absoluteFill}>
        <GlyphDrawing glyph={ticket} fill={colors.secondary} width={216} height={54} />
      </View>
      <Text
        color="white"
        fontFamily={fonts.fira}
        fontWeight="bold"
        fontSize="18px"
        numberOfLines={1}
        adjustsFontSizeToFit
      >
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    width: 216,
    height: 54,
    alignItems: 'center',
    justifyContent: 'center',
    paddingLeft: spacing.small,
    paddingRight: spacing.small,
  },
});
