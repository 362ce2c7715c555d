import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { logError, logInfo } from '#/core/logging/logger';
import { WebView } from '#/core/platform/views/WebView';
import type { PageFailure } from '#/core/platform/views/WebView';
import { localizeString } from '#/core/texts/localizeString';
import type { DeliveryOrderDetails } from '#/orders/orderRecords';
import { useVexaDeliveryRecentOrders } from '#/orders/tracking/deliveryTracking';
import { DeliveryOrderStatus } from '#/restaurants/deliveryService/vexaDeliveryService';
import { Text } from '#/ui-kit/components/texts/Text';
import { colors, spacing } from '#/ui-kit/theme/theme';

type Props = { mapWebViewUrl?: string | null; orderStatus: DeliveryOrderDetails['orderStatus'] };

export const VexaDeliveryTrackingMapTestId = 'VexaDeliveryTrackingMap:WebView';

/** The delivery partner's map, on which the customer can follow the rider. */
export function VexaDeliveryTrackingMap({ mapWebViewUrl, orderStatus }: Props) {
  const { lastRefreshDate } = useVexaDeliveryRecentOrders();
  const isOnTheWay =
    orderStatus === DeliveryOrderStatus.RiderInTransit ||
    orderStatus === DeliveryOrderStatus.RiderNearby;
  // Any other address from outside could be a script.
  if (!isOnTheWay || !mapWebViewUrl || !/^https?:\/\//i.test(mapWebViewUrl)) return null;
  return <MapPage key={`${lastRefreshDate} ${mapWebViewUrl}`} uri={mapWebViewUrl} />;
}

function MapPage({ uri }: { uri: string }) {
  const [hasFailed, setHasFailed] = useState(false);

  function onError({ code, description }: PageFailure) {
    logInfo('Error loading VEXA Delivery tracking map');
    logError(
      new Error(`VexaDeliveryTrackingMapError: Code:'${code}' Description:'${description}'`),
    );
    setHasFailed(true);
  }

  return (
    <View style={styles.map}>
      <WebView
        uri={uri}
        title={localizeString('liveOrder.vexaDeliveryTrackOrderTitle')}
        isInScrollView
        onError={onError}
        testID={VexaDeliveryTrackingMapTestId}
      />
      {hasFailed ? (
        <View style={[StyleSheet.absoluteFill, styles.failure]}>
          <Text type="medium" textAlign="center">
            {localizeString('liveOrder.vexaDeliveryTrackingMapErrorText')}
          </Text>
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  map: { width: '100%', aspectRatio: 1.22 },
  failure: {
    alignItems: 'center',
    justifyContent: 'center',
    padding: spacing.medium,
    backgroundColor: colors.white,
  },
});
