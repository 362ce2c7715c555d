import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import type { RecentOrderSummary } from '#/orders/orderRecords';
import { Divider } from '#/ui-kit/components/layout/Divider';
import { Text } from '#/ui-kit/components/texts/Text';
import { LiveOrderContainer } from '#/ui-kit/orders/liveOrder/LiveOrderContainer';
import { LiveOrderHeader } from '#/ui-kit/orders/liveOrder/LiveOrderHeader';
import { OrderSummary } from '#/ui-kit/orders/OrderSummary';
import { spacing } from '#/ui-kit/theme/theme';

type Props = { order: RecentOrderSummary; isPaid: boolean };

/** An order that the restaurant doesn't have yet. There is nothing to do about it but wait. */
export function OrderBeingPlaced({ order, isPaid }: Props) {
  const { webordernumber, restaurantName, items = [], total } = order;
  return (
    <View role="status" style={styles.card}>
      <LiveOrderHeader title={localizeString('recents.beingPlaced')} />
      <LiveOrderContainer>
        <View style={styles.sections}>
          <View>
            <Text type="title" accessibilityRole="header">
              {restaurantName}
            </Text>
            <Text type="medium">
              {localizeString('orders.orderHistorySubtitle', { webOrderNumber: webordernumber })}
            </Text>
          </View>
          <Text type="medium">
            {localizeString(
              isPaid ? 'recents.beingPlacedMessage' : 'recents.beingPlacedUnpaidMessage',
            )}
          </Text>
          <Divider />
          <OrderSummary items={items} price={total} />
        </View>
      </LiveOrderContainer>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { marginBottom: spacing.large },
  sections: { gap: spacing.medium },
});
