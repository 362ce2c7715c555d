import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { images } from '#/core/assets/images';
import { useConfig } from '#/core/config/ConfigProvider';
import { useNow } from '#/core/device/useNow';
import { PlatformImage } from '#/core/platform/views/PlatformImage';
import { localizeString } from '#/core/texts/localizeString';
import type { RecentOrderSummary } from '#/orders/orderRecords';
import { useVexaDeliveryRecentOrder } from '#/orders/tracking/deliveryTracking';
import { getSupportInfo } from '#/screens/recents/delivery/contact/getSupportInfo';
import { isJustDelivered } from '#/screens/recents/delivery/contact/riderContact';
import { VexaDeliveryCallRider } from '#/screens/recents/delivery/contact/VexaDeliveryCallRider';
import { VexaDeliveryCallSupport } from '#/screens/recents/delivery/contact/VexaDeliveryCallSupport';
import { Divider } from '#/ui-kit/components/layout/Divider';
import { Text } from '#/ui-kit/components/texts/Text';
import { LiveOrderContainer } from '#/ui-kit/orders/liveOrder/LiveOrderContainer';
import { OrderSummary } from '#/ui-kit/orders/OrderSummary';
import { IconLine } from '#/ui-kit/restaurants/IconLine';
import { RestaurantBasketCard } from '#/ui-kit/restaurants/RestaurantBasketCard';
import { borderRadius, spacing } from '#/ui-kit/theme/theme';

type Props = Pick<
  RecentOrderSummary,
  'items' | 'restaurantName' | 'total' | 'date' | 'cancelled' | 'createdAt'
> & {
  webOrderNumber: string;
  /** Where it was brought. */
  address?: string | null;
  customerDetails?: RecentOrderSummary['customer'];
  orderStateBadge?: ReactNode;
};

/** A delivery of the past. */
export function VexaDeliveryRecentOrder({
  webOrderNumber,
  items = [],
  restaurantName,
  total,
  date,
  address,
  cancelled = false,
  createdAt,
  customerDetails,
  orderStateBadge,
}: Props) {
  const { riderContactGrace } = useConfig();
  const details = useVexaDeliveryRecentOrder({ webOrderNumber });
  const now = useNow(60 * 1000);
  const vexaDeliveryId = details?.vexaDeliveryId;

  return (
    <View style={styles.card}>
      <LiveOrderContainer>
        <View style={styles.sections}>
          <PlatformImage
            source={images.vexaDelivery}
            contentFit="contain"
            alt=""
            style={styles.picture}
          />
          {orderStateBadge ? (
            <>
              {orderStateBadge}
              <Divider />
            </>
          ) : null}
          <View>
            <Text
              type="subtitle"
              accessibilityRole="header"
              color="oxbowBlack"
              style={cancelled && styles.cancelled}
            >
              {vexaDeliveryId
                ? localizeString('liveOrder.vexaDeliveryHistoryTitle', { vexaDeliveryId })
                : localizeString('liveOrder.vexaDeliveryHistoryPlaceholderTitle')}
            </Text>
            {webOrderNumber ? (
              <Text type="medium">
                {localizeString('orders.orderHistorySubtitle', { webOrderNumber })}
              </Text>
            ) : null}
          </View>
          <Divider />
          {restaurantName ? (
            <>
              <IconLine icon="location" iconSize={25}>
                <Text type="large">{restaurantName}</Text>
              </IconLine>
              <Divider />
            </>
          ) : null}
          <RestaurantBasketCard
            disableRestaurantInfo
            deliveryAddress={address}
            deliveryToLabel={localizeString('deliveryAddress.deliveryTo')}
            deliveryTime={date}
          />
          {details && !cancelled && isJustDelivered(details, { riderContactGrace }, now) ? (
            <VexaDeliveryCallRider
              webOrderNumber={webOrderNumber}
              orderStatus={details.orderStatus}
              riderContact={details.riderContact}
              deliveredAt={details.deliveredAt}
            />
          ) : null}
          <Divider />
          <OrderSummary items={items} price={total} />
          <Divider />
          <VexaDeliveryCallSupport
            deliveryOrderSupportInfo={
              customerDetails
                ? getSupportInfo(details, { webOrderNumber, createdAt, customer: customerDetails })
                : null
            }
          />
        </View>
      </LiveOrderContainer>
    </View>
  );
}

const styles = StyleSheet.create({
  // The container has no corners at its top, where live orders have a header.
  card: { overflow: 'hidden', borderRadius: borderRadius.small },
  sections: { gap: spacing.medium },
  picture: { width: 67, height: 40 },
  cancelled: { textDecorationLine: 'line-through' },
});
