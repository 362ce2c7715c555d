import { useQuery } from '@apollo/client/react';
import { ScrollView, StyleSheet } from 'react-native';

import type { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { useGoBack } from '#/navigation/actions/useGoBack';
import type { ScreenProps } from '#/navigation/routeParams';
import type { RecentOrderEntry } from '#/orders/orderRecords';
import { orderStatusPredicates } from '#/orders/recent/liveOrderRules';
import { useRecentOrders } from '#/orders/recent/RecentOrdersProvider';
import { getOrderQuery } from '#/orders/tracking/deliveryTrackingDocuments';
import { useVexaDeliveryGraphQLClient } from '#/restaurants/deliveryService/VexaDeliveryProvider';
import { useLiveOrder } from '#/screens/recents/liveOrder/useLiveOrder';
import { getOrderLabels } from '#/screens/recents/orderLabels';
import { ModalScreen } from '#/ui-kit/components/modals/ModalScreen';
import { Text } from '#/ui-kit/components/texts/Text';
import { OrderSummaryCard } from '#/ui-kit/orders/OrderSummaryCard';
import { spacing } from '#/ui-kit/theme/theme';

/** All that a live order consists of, also once it has been handed over. */
export function OrderDetailScreen({ route }: ScreenProps<ScreenNames.orderDetail>) {
  const goBack = useGoBack();
  const { webordernumber } = route.params;
  const client = useVexaDeliveryGraphQLClient();
  // The order's card asks for them, and the answer may come while this is open.
  const { data: delivery } = useQuery(getOrderQuery, {
    client,
    variables: { id: webordernumber },
    fetchPolicy: 'cache-only',
  });
  const { liveOrder } = useLiveOrder(webordernumber);
  const { pastOrders } = useRecentOrders();
  const isShown = (entry: RecentOrderEntry) => entry.webordernumber === webordernumber;
  const order = (liveOrder ?? pastOrders.find(isShown))?.order;
  // A delivery has the delivery service's number here, as on its card, and not the till's.
  const posOrderNumber = orderStatusPredicates.isDeliveryModeType(order?.modeType)
    ? delivery?.getOrder?.vexaDeliveryId
    : order?.posOrderNumber;
  return (
    <ModalScreen type="wide" title={localizeString('orderDetail.title')} onClose={goBack}>
      {order?.items ? (
        <ScrollView contentContainerStyle={styles.content}>
          <OrderSummaryCard
            {...order}
            items={order.items}
            price={order.total}
            labels={getOrderLabels({ ...order, posOrderNumber })}
            lock
          />
        </ScrollView>
      ) : (
        <Text type="large" textAlign="center">
          {localizeString('orderDetail.noItems')}
        </Text>
      )}
    </ModalScreen>
  );
}

const styles = StyleSheet.create({ content: { paddingBottom: spacing.xLarge } });
