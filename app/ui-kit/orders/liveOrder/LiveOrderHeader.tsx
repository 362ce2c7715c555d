import { StyleSheet, View } from 'react-native';

import { Text } from '#/ui-kit/components/texts/Text';
import { LiveIndicator } from '#/ui-kit/orders/liveOrder/LiveIndicator';
import { borderRadius, colors, spacing } from '#/ui-kit/theme/theme';

type LiveOrderHeaderProps = {
  title?: string;
  checkedIn?: boolean;
};

export const testIds = {
  LiveOrderHeaderTitleTestId: 'LiveOrderHeader:Title',
} as const;

/** The header of a live order's card; the rest goes into `LiveOrderContainer`. */
export function LiveOrderHeader({ title, checkedIn }: LiveOrderHeaderProps) {
  return (
    <View style={styles.bar}>
      <LiveIndicator size={16} checked={checkedIn} />
      <Text
        type="subtitle"
        accessibilityRole="header"
        color="white"
        style={styles.title}
        testID={testIds.LiveOrderHeaderTitleTestId}
      >
        {title}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.medium,
    padding: spacing.xSmall,
    paddingLeft: spacing.medium,
    borderTopLeftRadius: borderRadius.small,
    borderTopRightRadius: borderRadius.small,
    backgroundColor: colors.black,
  },
  title: { flexShrink: 1 },
});
