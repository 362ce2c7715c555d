import { StyleSheet, View } from 'react-native';

import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { Text } from '#/ui-kit/components/texts/Text';
import { borderRadius, colors, spacing } from '#/ui-kit/theme/theme';

type Props = {
  title: string;
  height: number;
  /** The colour of the bar at the left, as a value. */
  dividerColor: string;
  onPress: () => void;
};

export const testIds = {
  discountBannerPressable: 'Pressable:discountBannerPressable',
  discountBannerDivider: 'View:discountBannerDivider',
} as const;

/** The row of one of the member's discounts. */
export function DiscountBanner({ title, height, dividerColor, onPress }: Props) {
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      testID={testIds.discountBannerPressable}
    >
      <View style={[styles.box, { minHeight: height }]}>
        <View
          style={[styles.divider, { backgroundColor: dividerColor }]}
          testID={testIds.discountBannerDivider}
        />
        <View style={styles.row}>
          <View style={styles.logo}>
            <Icon name="quillonLogo" width={35} height={65} />
          </View>
          <View style={styles.texts}>
            <Icon name="discountActive" width={45} height={20} />
            <Text type="subtitle" color="oxbowBlack">
              {title}
            </Text>
          </View>
        </View>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  box: {
    justifyContent: 'center',
    paddingVertical: spacing.xSmall,
    borderWidth: 1,
    borderColor: colors.lighterGray2,
    borderRadius: borderRadius.xs,
    backgroundColor: colors.white,
  },
  divider: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: 5,
    height: 92,
    borderTopLeftRadius: 10,
    borderBottomLeftRadius: 10,
  },
  row: { flexDirection: 'row', alignItems: 'center' },
  logo: { marginLeft: spacing.medium, marginRight: spacing.medium },
  texts: { flexShrink: 1 },
});
