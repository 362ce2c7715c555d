import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useAppConfigurationStore } from '#/core/config/appConfigurationStore';
import { useConfig } from '#/core/config/ConfigProvider';
import { getCurrencyDetails } from '#/core/market/displayPrice';
import { localizeString } from '#/core/texts/localizeString';
import { DateUtils } from '#/core/time/DateUtils';
import type { RecentOrderSummary } from '#/orders/orderRecords';
import { serviceTypes } from '#/orderState/serviceTypes';
import { useReorderPress, type Variation } from '#/screens/home/order/useReorderPress';
import { Text } from '#/ui-kit/components/texts/Text';
import { OrderSummaryCard } from '#/ui-kit/orders/OrderSummaryCard';
import { colors, spacing } from '#/ui-kit/theme/theme';

export const testIds = { recentLastOrderSection: 'OrderDisplay:RecentOrderCard' } as const;

type Props = { reOrderData: RecentOrderSummary; variationKey: Variation };

/** For an order in another currency, which costs another amount here. */
const withoutPrices = ({ items }: RecentOrderSummary): Partial<RecentOrderSummary> => ({
  items: items?.map((line) => ({ ...line, price: undefined })),
});

/** A past order, whose button puts the same into the basket again. */
export function OrderDisplay({ reOrderData: order, variationKey }: Props) {
  const { enableOrderNowCTA } = useConfig();
  const { trackEvent } = useEventTracker();
  const [isExpanded, setIsExpanded] = useState(false);
  const reorder = useReorderPress(order, variationKey, isExpanded);

  const report = useEffectEvent(() => trackEvent(events.your_last_order));
  useEffect(() => report(), []);

  const countryCode = useAppConfigurationStore(({ appConfigurations }) =>
    String(appConfigurations.countryCode),
  );
  // Some restaurants call "GB" "UK", or name no country.
  const isSameCurrency =
    getCurrencyDetails(order.countryCode).symbol === getCurrencyDetails(countryCode).symbol;
  const shown = isSameCurrency ? order : withoutPrices(order);
  const place = order.customer?.address || order.restaurantName;
  // Stored orders may lack it, which the table would call "No service selected".
  const handover = order.serviceType && serviceTypes.get(order.serviceType);
  return (
    <View
      style={[styles.section, enableOrderNowCTA ? styles.overBag : styles.apart]}
      testID={testIds.recentLastOrderSection}
    >
      <Text type="title" accessibilityRole="header">
        {localizeString('recents.lastOrder')}
      </Text>
      <OrderSummaryCard
        storeName={DateUtils.formatDate(order.createdAt, 'dddd Do MMM YYYY')}
        date={handover ? `${localizeString(handover.name)}, ${place}` : place}
        items={shown.items ?? []}
        price={shown.total}
        chargeDetails={shown.chargeDetails}
        restaurant={{ name: order.restaurantName }}
        buttonText={localizeString('recents.addItemsToBasket')}
        buttonExtraText={shown.total}
        isHomeReorder
        liveOrder={false}
        onCardPress={() => trackEvent(events.expand_reorder_card)}
        onCardExpand={() => setIsExpanded(true)}
        onCardCollapse={() => setIsExpanded(false)}
        onButtonPress={() => void reorder()}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: spacing.medium, padding: spacing.medium, backgroundColor: colors.ivory },
  // Leaves a gap, in which the bag of the section above shows.
  overBag: { marginTop: 60 },
  apart: { paddingTop: 76 },
});
