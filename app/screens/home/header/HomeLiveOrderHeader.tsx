import { StyleSheet } from 'react-native';

import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { Text } from '#/ui-kit/components/texts/Text';
import { LiveIndicator } from '#/ui-kit/orders/liveOrder/LiveIndicator';
import { colors, spacing } from '#/ui-kit/theme/theme';

type Props = {
  title: string;
  checkedIn?: boolean;
  onLiveOrderPress: () => void;
};

export const LiveOrderTestID = 'LiveOrder:Pressable';

/** Tells that an order is under way, and leads to it. */
export function HomeLiveOrderHeader({ title, checkedIn = false, onLiveOrderPress }: Props) {
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onLiveOrderPress}
      style={styles.bar}
      testID={LiveOrderTestID}
    >
      <LiveIndicator size={16} checked={checkedIn} />
      <Text type="subtitle" color="white" numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      <Icon name="arrowRight" size={24} colorName="gray" />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  bar: {
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xSmall,
    paddingHorizontal: spacing.medium,
    backgroundColor: colors.oxbowBlack,
  },
  title: { flexShrink: 1 },
});
