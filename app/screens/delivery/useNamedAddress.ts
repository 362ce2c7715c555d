import { useEffect, useEffectEvent } from 'react';

import { useRecentAddressStore } from '#/restaurants/addresses/recentAddressStore';
import { useSavedAddress } from '#/screens/delivery/addresses/useSavedAddress';
import type { AddressChoice } from '#/screens/delivery/useAddressChoice';

/**
 * Chooses the address that the search was opened for. A new one may still be on its way to the address
 * book, and the customer may have gone on by the time that it is there.
 */
export function useNamedAddress(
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
