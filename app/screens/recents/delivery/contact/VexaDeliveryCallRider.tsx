import { StyleSheet, View } from 'react-native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useConfig } from '#/core/config/ConfigProvider';
import { useNow } from '#/core/device/useNow';
import { localizeString } from '#/core/texts/localizeString';
import type { DeliveryOrderDetails } from '#/orders/orderRecords';
import { DeliveryPartner } from '#/restaurants/deliveryService/vexaDeliveryService';
import { dial, toDialable } from '#/screens/recents/delivery/contact/phoneNumbers';
import { canCallRider } from '#/screens/recents/delivery/contact/riderContact';
import { getRiderMessage } from '#/screens/recents/delivery/deliveryStatusTexts';
import { Button } from '#/ui-kit/components/buttons/Button';
import { Text } from '#/ui-kit/components/texts/Text';
import { borderRadius, colors, spacing } from '#/ui-kit/theme/theme';

type Props = Pick<DeliveryOrderDetails, 'orderStatus' | 'riderContact' | 'deliveredAt'> & {
  webOrderNumber: string;
  // For reports only.
  externalId?: string;
  vexadOrderId?: string;
  restaurantId?: string | number;
};

export const testIds = { callRiderButton: 'VexaDeliveryCallRider:CallRiderButton' } as const;

/** When the customer may call the rider, and the way to do it. */
export function VexaDeliveryCallRider({
  webOrderNumber,
  externalId,
  vexadOrderId,
  restaurantId,
  ...delivery
}: Props) {
  const { riderContactStatuses, riderContactGrace } = useConfig();
  const { trackEvent } = useEventTracker();
  const now = useNow(60 * 1000);
  if (riderContactStatuses.length === 0) return null;

  const { orderStatus, riderContact } = delivery;
  const message = getRiderMessage(orderStatus);

  function onCallRider() {
    const number = toDialable(riderContact?.phone ?? '', riderContact?.extension);
    const call = {
      order_status: orderStatus,
      rider_name: riderContact?.name ?? '',
      rider_phone_number: number,
    };
    // Analytics counts the first event, and takes the details from the second.
    trackEvent(events.callRider, {
      transactionID: webOrderNumber,
      order_method: 'delivery',
      channel: 'app',
      ...call,
    });
    trackEvent(events.callRider, {
      transaction_id: webOrderNumber,
      external_id: externalId,
      vexad_order_id: vexadOrderId,
      // Analytics knows the riders of all delivery partners by this name.
      delivery_partner: DeliveryPartner.Deliveroo,
      restaurant_id: restaurantId,
      ...call,
    });
    dial(number);
  }

  return (
    <View style={styles.box}>
      <Text type="mediumBold">{localizeString('recents.callRiderTitle')}</Text>
      {message ? <Text type="medium">{message}</Text> : null}
      {canCallRider(delivery, { riderContactStatuses, riderContactGrace }, now) ? (
        <Button
          type="tertiary"
          size="small"
          backgroundColor="transparent"
          text={localizeString('recents.callRiderCTA')}
          onPress={onCallRider}
          testID={testIds.callRiderButton}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    gap: spacing.xSmall,
    padding: spacing.medium,
    borderRadius: borderRadius.small,
    backgroundColor: colors.ivory,
  },
});
