import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { useBasket } from '#/basket/useBasket';
import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useConfig } from '#/core/config/ConfigProvider';
import { onBackPress } from '#/core/platform/screen/backButton';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import type { ScreenProps } from '#/navigation/routeParams';
import { DeliveryEstimation } from '#/ordering/delivery/DeliveryEstimation';
import { useMenuDeepLink } from '#/ordering/links/useMenuDeepLink';
import { BasketRestaurantCard } from '#/ordering/restaurant/BasketRestaurantCard';
import { useActiveRestaurantAdapter } from '#/orderState/activeRestaurant';
import { isDelivery } from '#/orderState/orderTypes';
import { AdultCalorieCount } from '#/screens/menu/list/AdultCalorieCount';
import { ListMenu } from '#/screens/menu/list/ListMenu';
import { MenuTooltipItem } from '#/screens/menu/list/MenuTooltipItem';
import { StartAnOrder } from '#/screens/menu/StartAnOrder';
import { ViewBasketButton } from '#/screens/menu/ViewBasketButton';
import { colors, spacing } from '#/ui-kit/theme/theme';

/** The menu as one long list. */
export function OrderMenuScreen({ route }: ScreenProps<ScreenNames.menu>) {
  const { isCaloriesAvailable } = useConfig();
  const { serviceType, basketHasItems } = useBasket();
  const seller = useActiveRestaurantAdapter();
  const { navigate } = useNavigation();
  const { trackScreenView } = useEventTracker();
  const isForDelivery = isDelivery(serviceType);
  useMenuDeepLink(route);

  const trackView = useEffectEvent(() => trackScreenView(ScreenNames.menu));
  useEffect(() => void trackView(), []);

  // Android's back button would leave the delivery for the home screen.
  useFocusEffect(
    // `useFocusEffect` needs a stable function.
    useCallback(() => (isForDelivery ? onBackPress(() => true) : undefined), [isForDelivery]),
  );

  const showFees = () =>
    navigate(ScreenNames.toolTipModal, {
      tooltipType: 'MENU',
      legacyPressedEvent: events.feesTooltip,
    });

  const headerItems = [
    <View key="order" style={styles.header}>
      {isForDelivery ? (
        <>
          <DeliveryEstimation />
          <MenuTooltipItem onPress={showFees} />
        </>
      ) : (
        <BasketRestaurantCard changeLabel={localizeString('basket.change')} />
      )}
    </View>,
    ...(seller ? [] : [<StartAnOrder key="start" />]),
    ...(isCaloriesAvailable ? [<AdultCalorieCount key="calories" />] : []),
  ];

  return (
    <View style={styles.screen}>
      <ListMenu
        // The new key makes another restaurant's menu begin at its top and arrive piece by piece.
        key={`${seller?.refid}:${isForDelivery}`}
        headerItems={headerItems}
        hasItems={basketHasItems}
      />
      <ViewBasketButton />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.backgroundColor },
  header: { gap: spacing.medium, padding: spacing.medium, backgroundColor: colors.white },
});
