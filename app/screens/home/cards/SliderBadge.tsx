import { StyleSheet, View } from 'react-native';

import { Text } from '#/ui-kit/components/texts/Text';
import { borderRadius, colors, themeColor } from '#/ui-kit/theme/theme';
import type { AnyColorName } from '#/ui-kit/theme/theme';

type Props = {
  children: string;
  textColor: AnyColorName;
  /** The background colour; red if the theme doesn't know it. */
  color?: AnyColorName;
};

const SliderBadgeTextTestId = 'Text:SliderBadge';

/** What is special about a card, in the top left corner of its picture. */
export function SliderBadge({ children, textColor, color }: Props) {
  return (
    <View style={[styles.badge, { backgroundColor: themeColor(color) ?? colors.secondary }]}>
      <Text
        type="smallSemi"
        color={textColor}
        textTransform="uppercase"
        maxFontSizeMultiplier={1}
        style={styles.text}
        testID={SliderBadgeTextTestId}
      >
        {children}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: 0,
    left: 0,
    height: 22,
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderBottomRightRadius: borderRadius.xsE,
  },
  text: { lineHeight: 20 },
});
