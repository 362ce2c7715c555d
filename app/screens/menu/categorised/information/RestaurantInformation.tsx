import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { localizeString } from '#/core/texts/localizeString';
import { useTabOrderNavigate } from '#/navigation/tabs/useTabOrderNavigate';
import { useOfferedServiceTypes } from '#/ordering/serviceType/useOfferedServiceTypes';
import { useOrderTypeAdapter } from '#/orderState/activeOrderType';
import { useActiveRestaurantAdapter } from '#/orderState/activeRestaurant';
import { MODE_TYPE } from '#/orderState/orderTypes';
import { useFindDeliveryAddressAndStore } from '#/restaurants/addresses/useFindDeliveryAddressAndStore';
import { CloseInformationButton } from '#/screens/menu/categorised/information/CloseInformationButton';
import { DeliveryOrPickupInfo } from '#/screens/menu/categorised/information/DeliveryOrPickupInfo';
import { DeliveryTimeAndRestaurant } from '#/screens/menu/categorised/information/DeliveryTimeAndRestaurant';
import { OpeningHours } from '#/screens/menu/categorised/information/OpeningHours';
import { RestaurantFacilities } from '#/screens/menu/categorised/information/RestaurantFacilities';
import { SelectedCollectOrderType } from '#/screens/menu/categorised/information/SelectedCollectOrderType';
import { colors, spacing } from '#/ui-kit/theme/theme';

export const testIds = { screen: 'RestaurantInformation:SafeAreaView' } as const;

/** Where and how the order is handed over, and the ways to change that. */
export function RestaurantInformation() {
  const { setOptions } = useNavigation();
  const { deliveryAddress, findRestaurant, serviceSelectScreen } = useTabOrderNavigate();
  const { trackEvent } = useEventTracker();
  const { modeType, serviceType } = useOrderTypeAdapter();
  const { selectedCustomerAddress, deliveryTime } = useFindDeliveryAddressAndStore();
  const restaurant = useActiveRestaurantAdapter();
  const serviceTypes = useOfferedServiceTypes(restaurant);
  const isCollect = modeType === MODE_TYPE.COLLECT;
  const facilities = restaurant?.facilities ?? [];

  const title = localizeString(
    isCollect ? 'CategorisedMenu.collectInformation' : 'CategorisedMenu.deliveryInformation',
  );
  useLayoutEffect(
    () => setOptions({ title, headerRight: () => <CloseInformationButton /> }),
    [setOptions, title],
  );

  function changePlace() {
    if (isCollect) {
      findRestaurant({});
      trackEvent(events.changeRestaurant);
    } else {
      deliveryAddress();
      trackEvent(events.updateAddress);
    }
  }

  function changeOrderType() {
    trackEvent(events.changeServiceType);
    serviceSelectScreen({ basket: true });
  }

  const address = selectedCustomerAddress?.summaryline;
  return (
    <SafeAreaView edges={['left', 'right', 'bottom']} style={styles.screen} testID={testIds.screen}>
      <ScrollView contentContainerStyle={styles.content}>
        {address || restaurant?.street ? (
          <DeliveryOrPickupInfo
            isCollect={isCollect}
            place={isCollect ? restaurant?.street : address}
            onChange={changePlace}
          />
        ) : null}
        {isCollect ? (
          <SelectedCollectOrderType
            selectedOption={serviceTypes?.find(({ key }) => key === serviceType)}
            canChoose={serviceTypes?.some(({ available }) => available) ?? false}
            onChange={changeOrderType}
          />
        ) : (
          <DeliveryTimeAndRestaurant
            deliveryTime={deliveryTime}
            restaurant={restaurant}
            onChange={changePlace}
          />
        )}
        {/* Before a delivery has a restaurant, the hours would be those for collection. */}
        {restaurant ? (
          <OpeningHours serviceTypes={serviceTypes} hasRule={facilities.length > 0} />
        ) : null}
        {facilities.length > 0 ? <RestaurantFacilities facilities={facilities} /> : null}
      </ScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  content: { paddingHorizontal: spacing.medium },
});
