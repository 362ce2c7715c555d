import { useEffect, useEffectEvent } from 'react';

import { useRecentAddressStore } from '#/restaurants/addresses/recentAddressStore';
import { useSavedAddress } from '#/screens/delivery/addresses/useSavedAddress';
import type { AddressChoice } from '#/screens/delivery/useAddressChoice';

/**
 * Chooses the address that the search was opened for as soon as the address book has it, unless the
 * customer has begun with another one.
 */
export function usePreselectedAddress(
  addressId: string | undefined,
  { hasBegun, selectSaved, selectRecent }: AddressChoice,
) {
  const { getDeliveryAddressById } = useSavedAddress();
  const saved = addressId ? getDeliveryAddressById(addressId) : undefined;

  const choose = useEffectEvent((id: string) => {
    if (hasBegun()) return;
    const recent = useRecentAddressStore.getState().getRecentAddressById(id);
    if (saved) void selectSaved(saved);
    else if (recent) void selectRecent(recent);
  });
  useEffect(() => {
    if (addressId) choose(addressId);
  }, [addressId, saved]);
}
