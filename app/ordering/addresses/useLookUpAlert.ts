import { useNavigation } from '@react-navigation/native';

import { useAlert } from '#/providers/AlertProvider';
import type { Outcome } from '#/restaurants/addresses/useFindDeliveryAddressAndStore';

/** Tells of an address look-up that failed, unless the customer has gone on to another screen. */
export function useLookUpAlert() {
  const { isFocused } = useNavigation();
  const { displayNoInternetAlert } = useAlert();

  return function alertOfFailure(outcome: Outcome) {
    if (outcome === 'failed' && isFocused()) displayNoInternetAlert();
  };
}
