import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useConfig } from '#/core/config/ConfigProvider';
import type { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import type { ScreenProps } from '#/navigation/routeParams';
import { useTabOrderNavigate } from '#/navigation/tabs/useTabOrderNavigate';
import { BasketRestaurantCard } from '#/ordering/restaurant/BasketRestaurantCard';
import { useServiceTypeSelect } from '#/ordering/useServiceTypeSelect';
import { useOrderTypeAdapter } from '#/orderState/activeOrderType';
import { getOrderTypeEventParams } from '#/orderState/orderTypes';
import type { ServiceType } from '#/orderState/orderTypes';
import { AggregatorDeliveryUnavailableMessage } from '#/screens/serviceType/AggregatorDeliveryUnavailableMessage';
import { NothingToCollect } from '#/screens/serviceType/NothingToCollect';
import { ServiceTypeCollectionOptions } from '#/screens/serviceType/ServiceTypeCollectionOptions';
import { ServiceTypeDeliveryOptions } from '#/screens/serviceType/ServiceTypeDeliveryOptions';
import { AnimatedButton } from '#/ui-kit/components/buttons/AnimatedButton';
import { ButtonBar } from '#/ui-kit/components/buttons/ButtonBar';
import { Spinner } from '#/ui-kit/components/drawings/Spinner';
import { Divider } from '#/ui-kit/components/layout/Divider';
import { ScreenArea } from '#/ui-kit/components/layout/ScreenArea';
import { Text } from '#/ui-kit/components/texts/Text';
import { colors, spacing } from '#/ui-kit/theme/theme';
import { useIsLowWindow } from '#/ui-kit/theme/useIsLowWindow';

export const testIds = {
  selectButton: 'ServiceTypeSelector:SelectButton',
  loadingView: 'ServiceTypeSelectorLoading:View',
  errorView: 'ServiceTypeSelectorError:View',
  selectorView: 'ServiceTypeSelector:View',
} as const;

/** How an order is handed over: the one in the basket, or a live one. */
export function ServiceTypeSelectScreen({ route }: ScreenProps<ScreenNames.serviceTypeSelect>) {
  const { isMobileOrderingAvailable, showAggregatorsAtServiceType } = useConfig();
  const { goBack } = useNavigation();
  const { deliveryAddress, findRestaurant } = useTabOrderNavigate();
  const { trackEvent } = useEventTracker();
  const { modeType } = useOrderTypeAdapter();
  const { restaurant, selectedServiceType, button, ...selection } = useServiceTypeSelect(
    route.params ?? {},
  );

  const isLow = useIsLowWindow();
  const list = useRef<ScrollView>(null);

  const hasNoRestaurant = Boolean(route.params?.basket) && !restaurant;
  const askForRestaurant = useEffectEvent(() => {
    goBack();
    findRestaurant({});
  });
  useEffect(() => {
    if (hasNoRestaurant) askForRestaurant();
  }, [hasNoRestaurant]);

  function confirm() {
    const serviceType = selectedServiceType as ServiceType | undefined;
    trackEvent(events.serviceType, {
      ...getOrderTypeEventParams({ modeType, serviceType }),
      restaurant_name: restaurant?.name,
      restaurant_id: restaurant?.refid,
      delivery_status: 'NA',
      timeto_deliver: 'NA',
    });
    button.onPress?.();
    // Scrolls to the message that asks for a choice.
    if (!selectedServiceType) list.current?.scrollTo({ y: 0 });
  }

  if (selection.loading) {
    return (
      <ScreenArea style={[styles.screen, styles.message]} testID={testIds.loadingView}>
        <Text textAlign="center">{localizeString('orderDetail.loading')}</Text>
        <Spinner colorName="success" size={100} />
      </ScreenArea>
    );
  }
  if (selection.error) {
    return (
      <ScreenArea style={[styles.screen, styles.message]} testID={testIds.errorView}>
        <Text color="error" textAlign="center">
          {selection.error}
        </Text>
      </ScreenArea>
    );
  }
  // A live order has been accepted already, so it can be collected.
  const canCollect =
    !route.params?.basket || selection.serviceTypes?.some(({ available }) => available);
  const hasChoice = canCollect || (showAggregatorsAtServiceType && selection.deliveryTypes?.length);
  const restaurantCard = (
    <View style={styles.restaurant}>
      <BasketRestaurantCard
        restaurant={restaurant}
        changeLabel={localizeString('basket.change')}
        disableAddress
        disableChange
      />
    </View>
  );
  return (
    <ScreenArea style={styles.screen} testID={testIds.selectorView}>
      <View style={styles.filling}>
        {isLow ? null : (
          <>
            <View style={styles.sides}>{restaurantCard}</View>
            <Divider />
          </>
        )}
        <ScrollView ref={list} contentContainerStyle={[styles.sides, styles.list]}>
          {canCollect ? (
            <ServiceTypeCollectionOptions
              serviceTypes={selection.serviceTypes}
              selectedServiceType={selectedServiceType}
              isMobileOrderingAvailable={isMobileOrderingAvailable}
              onServiceTypeSelect={selection.selectServiceType}
              isError={selection.isError}
            />
          ) : (
            <NothingToCollect
              onChangeRestaurant={() => findRestaurant({})}
              onDelivery={() => deliveryAddress()}
            />
          )}
          {showAggregatorsAtServiceType ? (
            <ServiceTypeDeliveryOptions
              deliveryTypes={selection.deliveryTypes}
              selectedServiceType={selectedServiceType}
              onServiceTypeSelect={selection.selectDeliveryType}
            />
          ) : (
            <AggregatorDeliveryUnavailableMessage />
          )}
          {isLow ? restaurantCard : null}
        </ScrollView>
        {hasChoice ? (
          <ButtonBar>
            <AnimatedButton {...button} onPress={confirm} testID={testIds.selectButton} />
          </ButtonBar>
        ) : null}
      </View>
    </ScreenArea>
  );
}

const styles = StyleSheet.create({
  // The root stack's dimmed layer would show through.
  screen: { flex: 1, backgroundColor: colors.backgroundColor },
  // Inside the safe area, so that the floating button keeps clear of the edge.
  filling: { flex: 1 },
  message: {
    alignItems: 'center',
    justifyContent: 'center',
    padding: spacing.large,
    gap: spacing.large,
  },
  sides: { paddingHorizontal: spacing.medium },
  restaurant: { paddingTop: spacing.medium, paddingBottom: spacing.xSmall },
  // The button floats over its end.
  list: { paddingBottom: 80 },
});
