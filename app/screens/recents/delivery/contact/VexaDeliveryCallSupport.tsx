import { StyleSheet, View } from 'react-native';

import { events } from '#/core/analytics/events';
import type { EventParams } from '#/core/analytics/EventTracker';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { localizeString } from '#/core/texts/localizeString';
import type { DeliveryOrderSupportInfo } from '#/orders/orderRecords';
import { useRecentOrders } from '#/orders/recent/RecentOrdersProvider';
import { BaseLink } from '#/ui-kit/components/buttons/BaseLink';

type Props = {
  deliveryOrderSupportInfo: DeliveryOrderSupportInfo | null;
  /** Without them, a press isn't reported. */
  trackEventParams?: EventParams;
};

export const testIDs = { ctaText: 'VexaDeliveryCallSupport:ctaText' } as const;

/** Opens the support sheet of an order, once there is something to put on it. */
export function VexaDeliveryCallSupport({ deliveryOrderSupportInfo, trackEventParams }: Props) {
  const { setSupportForOrder } = useRecentOrders();
  const { trackEvent } = useEventTracker();
  if (!deliveryOrderSupportInfo) return null;

  function onContactSupportPress() {
    if (trackEventParams) trackEvent(events.callSupport, trackEventParams);
    setSupportForOrder(deliveryOrderSupportInfo);
  }

  return (
    <View style={styles.row}>
      <BaseLink
        type="mediumBold"
        linkText={localizeString('liveOrder.vexaDeliverySupportText')}
        onPress={onContactSupportPress}
        testID={testIDs.ctaText}
      />
    </View>
  );
}

// The link is only as wide as its text.
const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
