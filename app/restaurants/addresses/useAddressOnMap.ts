import { useNavigation } from '@react-navigation/native';

import { ScreenNames } from '#/core/ScreenNames';
import { pointOf, useLatLng } from '#/restaurants/addresses/addressGeocode';
import type { CustomerAddress } from '#/restaurants/addresses/addressTypes';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import { useFindDeliveryAddressAndStore } from '#/restaurants/addresses/useFindDeliveryAddressAndStore';

/** Shows addresses on the map whose place isn't known yet. */
export function useAddressOnMap() {
  const navigation = useNavigation();
  const { findLatLong } = useLatLng();
  const { selectCustomerAddress } = useFindDeliveryAddressAndStore();

  /**
   * Chooses a full address, finds its place and lets the customer set the pin there. False when
   * nobody knows the place; undefined when the customer has gone on to something else meanwhile.
   */
  return async function showOnMap(address: CustomerAddress): Promise<boolean | undefined> {
    const { summaryline = '', postcode = '', latitude, longitude } = address;
    await selectCustomerAddress(address);
    const isStillWanted = await findLatLong({
      summaryLine: summaryline,
      postCode: postcode,
      latitude,
      longitude,
    });
    if (!isStillWanted || !navigation.isFocused()) return undefined;

    const isLocated = pointOf(useFindRestaurantStore.getState().userGeoLocation) !== undefined;
    if (isLocated) navigation.navigate(ScreenNames.userLocationDetails);
    return isLocated;
  };
}
