import { useEffect, useEffectEvent, type RefObject } from 'react';

import { useAlert } from '#/providers/AlertProvider';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import { useFindDeliveryAddressAndStore } from '#/restaurants/addresses/useFindDeliveryAddressAndStore';
import { timeLeft } from '#/restaurants/deliveryQuote/timeLeft';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';
import type { AutocompleteController } from '#/ui-kit/components/inputs/AutocompleteDropdownWrapper';

const hasQuote = ({ deliveryQuote }: RestaurantRecord) =>
  Boolean(deliveryQuote?.success && timeLeft(deliveryQuote.success) > 0);

/** Restores the last search, and repeats it if the delivery quotes have run out. */
export function useRestoreSearch(field: RefObject<AutocompleteController | null>) {
  const { displayNoInternetAlert } = useAlert();
  const { fetchStores } = useFindDeliveryAddressAndStore();

  const takeUp = useEffectEvent(async () => {
    const { closestStores, selectedCustomerAddress, setAddressQuery } =
      useFindRestaurantStore.getState();
    if (!closestStores || !selectedCustomerAddress) {
      setAddressQuery('');
      return;
    }
    field.current?.setText(selectedCustomerAddress.summaryline ?? '');
    if (closestStores.some(hasQuote)) return;
    if ((await fetchStores(selectedCustomerAddress)) !== 'failed') return;
    displayNoInternetAlert();
    field.current?.clear();
    setAddressQuery('');
  });
  useEffect(() => void takeUp(), []);
}
