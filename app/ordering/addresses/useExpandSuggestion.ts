import { useNavigation } from '@react-navigation/native';

import { useLookUpAlert } from '#/ordering/addresses/useLookUpAlert';
import type { CustomerAddress } from '#/restaurants/addresses/addressTypes';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import { useFindDeliveryAddressAndStore } from '#/restaurants/addresses/useFindDeliveryAddressAndStore';

/** Looks up the addresses behind a suggestion; if there is only one, goes on with it at once. */
export function useExpandSuggestion(onAddress: (address: CustomerAddress) => void) {
  const { isFocused } = useNavigation();
  const alertOfFailure = useLookUpAlert();
  const { selectCustomerAddress } = useFindDeliveryAddressAndStore();

  return async function expandSuggestion(suggestion: CustomerAddress) {
    const outcome = await selectCustomerAddress(suggestion);
    alertOfFailure(outcome);
    if (outcome !== 'answered' || !isFocused()) return;
    const [address, ...others] = useFindRestaurantStore.getState().accurateSearchedAddresses;
    if (address && others.length === 0) onAddress(address);
  };
}
