import { StyleSheet, View } from 'react-native';

import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Spinner } from '#/ui-kit/components/drawings/Spinner';
import { Text } from '#/ui-kit/components/texts/Text';
import { CheckinCard } from '#/ui-kit/orders/liveOrder/CheckinCard';
import { borderRadius, colors, spacing } from '#/ui-kit/theme/theme';

type Props = {
  isUserInCheckInRadius?: boolean;
  title?: string;
  description?: string;
  orderNumber?: string | null;
  testID?: string;
};

/** The order number to say at a drive-thru, where customers don't check in with the app. */
export function CheckinDriveThruCard({
  isUserInCheckInRadius,
  title,
  description,
  orderNumber,
  testID,
}: Props) {
  // The till may give the order its number later.
  const number = orderNumber ? (
    <Text type="firaBold30" color="oxbowBlack">
      {orderNumber}
    </Text>
  ) : (
    <Spinner size={30} />
  );
  if (!isUserInCheckInRadius) {
    return (
      <CheckinCard title={title} description={description} testID={testID}>
        {number}
      </CheckinCard>
    );
  }
  return (
    <View style={styles.card} testID={testID}>
      <View style={styles.row}>
        <Icon name="location" size={40} colorName="secondary" />
        <Text
          type="title"
          accessibilityRole="header"
          color="oxbowBlack"
          textAlign="center"
          style={styles.title}
        >
          {title}
        </Text>
      </View>
      <Text type="medium" color="oxbowBlack" textAlign="center">
        {description}
      </Text>
      <Icon name="driveThru" size={80} />
      {number}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: spacing.small,
    padding: spacing.medium,
    borderRadius: borderRadius.small,
    backgroundColor: colors.ivory,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  title: { flexShrink: 1 },
});
