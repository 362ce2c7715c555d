import { StyleSheet, View } from 'react-native';

import { useConfig } from '#/core/config/ConfigProvider';
import { localizeString } from '#/core/texts/localizeString';
import { orderStatusPredicates } from '#/orders/recent/liveOrderRules';
import { SERVICE_TYPE } from '#/orderState/orderTypes';
import {
  checkIfUserInRadius,
  formatRestaurantDistance,
  type RestaurantDistance,
} from '#/screens/recents/checkIn/restaurantDistance';
import { TableServiceCheckinCard } from '#/screens/recents/checkIn/TableServiceCheckinCard';
import { VexaDeliveryLiveOrder } from '#/screens/recents/delivery/VexaDeliveryLiveOrder';
import { CheckinNotAvailable } from '#/screens/recents/liveOrder/CheckinNotAvailable';
import { getLabels, getTitles } from '#/screens/recents/liveOrder/liveOrderTexts';
import type { MappedLiveOrder } from '#/screens/recents/liveOrder/mapLiveOrder';
import type { LiveOrderCheckinCardProps } from '#/ui-kit/orders/liveOrder/LiveOrderCheckinCard';
import { LiveOrderCheckinCollectCard } from '#/ui-kit/orders/liveOrder/LiveOrderCheckinCollectCard';
import { LiveOrderCheckinDriveThruCard } from '#/ui-kit/orders/liveOrder/LiveOrderCheckinDriveThruCard';
import { LiveOrderCheckinTableServiceCard } from '#/ui-kit/orders/liveOrder/LiveOrderCheckinTableServiceCard';
import { OrderSummary } from '#/ui-kit/orders/OrderSummary';
import { spacing } from '#/ui-kit/theme/theme';

type Handlers = Pick<
  LiveOrderCheckinCardProps,
  'onChange' | 'onCheckIn' | 'onFooterLinkClick' | 'onFooterContactUsCtaPress' | 'onDirectionsPress'
>;

type Props = {
  liveOrder: MappedLiveOrder;
  /** Whether the order has disruptive items that are no longer sold. */
  orderHasExpiredDVItems: boolean;
  restaurantDistance: RestaurantDistance;
  showFooterContactLink: boolean;
  onOrderDetails: () => void;
  handlers: Handlers;
};

/** The card that suits a live order. */
export function LiveOrderDetailsView(props: Props) {
  return (
    <View style={styles.card}>
      <Card {...props} />
    </View>
  );
}

function Card({
  liveOrder,
  orderHasExpiredDVItems,
  restaurantDistance,
  showFooterContactLink,
  onOrderDetails,
  handlers,
}: Props) {
  const { checkInRadiusInMeters } = useConfig().liveOrderRestaurantDistance;
  const { isCancelled, isCheckedIn, order, serviceType, tableNumber } = liveOrder;
  const isTableService = serviceType === SERVICE_TYPE.TABLE_SERVICE;
  const isUserInCheckInRadius = checkIfUserInRadius(restaurantDistance, checkInRadiusInMeters);

  const orderSummary = (
    <OrderSummary
      items={order.items ?? []}
      price={order.total ?? ''}
      orderDetailsLinkText={localizeString('liveOrder.viewDetails')}
      orderNumber={`#${order.posOrderNumber || liveOrder.webordernumber}`}
      onOrderDetails={onOrderDetails}
    />
  );
  const card = {
    ...liveOrder,
    ...getLabels(liveOrder),
    ...getTitles(liveOrder, isUserInCheckInRadius),
    ...handlers,
    orderSummary,
    isUserInCheckInRadius,
    showFooterContactLink,
    restaurantDistance: formatRestaurantDistance(restaurantDistance),
    checkInEnabled: !orderHasExpiredDVItems,
    // A table number may be left from before the service type was changed.
    tableNumber: isTableService ? tableNumber : undefined,
  };

  if (orderStatusPredicates.isDeliveryModeType(order.modeType)) {
    return (
      <VexaDeliveryLiveOrder
        webOrderNumber={liveOrder.webordernumber}
        order={liveOrder}
        orderSummary={orderSummary}
      />
    );
  }
  if (orderHasExpiredDVItems && !isCheckedIn && !isCancelled) {
    return <CheckinNotAvailable {...card} />;
  }
  if (isTableService) {
    return (
      <LiveOrderCheckinTableServiceCard
        {...card}
        restaurantName={order.restaurantName ?? ''}
        checkInCardComponent={TableServiceCheckinCard}
      />
    );
  }
  if (serviceType === SERVICE_TYPE.DRIVE_THRU) {
    return <LiveOrderCheckinDriveThruCard {...card} checkInEnabled={false} />;
  }
  return <LiveOrderCheckinCollectCard {...card} />;
}

const styles = StyleSheet.create({ card: { marginBottom: spacing.large } });
