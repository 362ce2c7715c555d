import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useConfig } from '#/core/config/ConfigProvider';
import { useNow } from '#/core/device/useNow';
import { localizeString } from '#/core/texts/localizeString';
import type { DeliveryOrderDetails, RecentOrderEntry } from '#/orders/orderRecords';
import { useVexaDeliveryLiveOrder } from '#/orders/tracking/deliveryTracking';
import { formatEta } from '#/restaurants/hours/formatDuration';
import { getSupportInfo } from '#/screens/recents/delivery/contact/getSupportInfo';
import { VexaDeliveryCallRider } from '#/screens/recents/delivery/contact/VexaDeliveryCallRider';
import { VexaDeliveryCallSupport } from '#/screens/recents/delivery/contact/VexaDeliveryCallSupport';
import { formatDeliveryStatusForDisplay } from '#/screens/recents/delivery/deliveryStatusTexts';
import { VexaDeliveryLiveOrderPin } from '#/screens/recents/delivery/VexaDeliveryLiveOrderPin';
import { VexaDeliveryTrackingMap } from '#/screens/recents/delivery/VexaDeliveryTrackingMap';
import { Divider } from '#/ui-kit/components/layout/Divider';
import { Text } from '#/ui-kit/components/texts/Text';
import { LiveOrderContainer } from '#/ui-kit/orders/liveOrder/LiveOrderContainer';
import { LiveOrderHeader } from '#/ui-kit/orders/liveOrder/LiveOrderHeader';
import { IconLine } from '#/ui-kit/restaurants/IconLine';
import { RestaurantBasketCard } from '#/ui-kit/restaurants/RestaurantBasketCard';
import { borderRadius, colors, spacing } from '#/ui-kit/theme/theme';

type Props = {
  webOrderNumber: string;
  order: Pick<RecentOrderEntry, 'webordernumber' | 'order'>;
  /** What was ordered. */
  orderSummary: ReactNode;
};

export const testIds = { title: 'LiveOrder:LiveOrderText' } as const;

/** When the food arrives, once somebody knows. */
function formatArrival(eta: DeliveryOrderDetails['deliveryEta'], now: number): string | undefined {
  if (!eta?.etaFrom || !eta.etaTo) return undefined;
  return localizeString('liveOrder.vexaDeliveryEstimateText', {
    etaFrom: formatEta(now, eta.etaFrom),
    etaTo: formatEta(now, eta.etaTo),
  });
}

/** A delivery on its way, followed for as long as its card shows. */
export function VexaDeliveryLiveOrder({ webOrderNumber, order: entry, orderSummary }: Props) {
  const { isDeliveryPincodeEnabled, dropoffPincodeVisibleStatuses } = useConfig();
  const details = useVexaDeliveryLiveOrder({ webOrderNumber });
  const now = useNow(60 * 1000);

  const { restaurantName, orderId = '', restaurantId = '', createdAt, customer } = entry.order;
  const { orderStatus, vexaDeliveryId, riderContact, deliveredAt } = details ?? {};
  const pinCode = details?.dropoffVerification?.pinCode;
  const vexadOrderId = String(orderId).slice(-4);
  const headerTitle =
    (orderStatus && formatDeliveryStatusForDisplay(orderStatus)) ??
    localizeString('liveOrder.vexaDeliveryHeader');

  return (
    <View style={styles.card}>
      <LiveOrderHeader title={headerTitle} checkedIn={false} />
      {isDeliveryPincodeEnabled && pinCode ? (
        <VexaDeliveryLiveOrderPin
          pinCode={pinCode}
          showDigits={dropoffPincodeVisibleStatuses.includes(String(orderStatus))}
        />
      ) : null}
      <VexaDeliveryTrackingMap
        mapWebViewUrl={details?.partnerOrderDetails?.mapOnlyWebViewUrl}
        orderStatus={orderStatus}
      />
      <LiveOrderContainer>
        <View style={styles.sections}>
          <Text type="firaBold20" color="oxbowBlack" testID={testIds.title}>
            {vexaDeliveryId
              ? localizeString('liveOrder.vexaDeliveryTitle', { vexaDeliveryId })
              : localizeString('liveOrder.vexaDeliveryPlaceholderTitle')}
          </Text>
          {restaurantName ? (
            <IconLine icon="location" iconSize={25}>
              <Text type="large">{restaurantName}</Text>
            </IconLine>
          ) : null}
          <Divider />
          <RestaurantBasketCard
            disableRestaurantInfo
            deliveryAddress={customer?.address}
            deliveryToLabel={localizeString('deliveryAddress.deliveryTo')}
            deliveryTime={formatArrival(details?.deliveryEta, now)}
            deliveryInLabel={localizeString('liveOrder.vexaDeliveryEstimateLabel')}
          />
          <VexaDeliveryCallRider
            webOrderNumber={webOrderNumber}
            orderStatus={orderStatus}
            riderContact={riderContact}
            deliveredAt={deliveredAt}
            externalId={customer?.externalUserId}
            vexadOrderId={vexadOrderId}
            restaurantId={restaurantId}
          />
          <Divider />
          {orderSummary}
          <Divider />
          <VexaDeliveryCallSupport
            deliveryOrderSupportInfo={getSupportInfo(details, {
              webOrderNumber,
              createdAt,
              customer,
            })}
            trackEventParams={{
              transaction_id: entry.webordernumber,
              external_id: customer?.externalUserId,
              vexad_order_id: vexadOrderId,
              delivery_partner: details?.partner,
              restaurant_id: restaurantId,
              order_status: headerTitle,
            }}
          />
        </View>
      </LiveOrderContainer>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: borderRadius.small, backgroundColor: colors.white },
  sections: { gap: spacing.medium },
});
