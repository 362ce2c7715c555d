import { useEffect, useEffectEvent, useRef } from 'react';

import type { MemberAddress } from '#/core/member/memberTypes';
import type { CustomerAddress } from '#/restaurants/addresses/addressTypes';
import { useRecentAddressStore } from '#/restaurants/addresses/recentAddressStore';
import { useSavedAddress } from '#/screens/delivery/addresses/useSavedAddress';

type Ways = {
  selectSaved: (address: MemberAddress) => unknown;
  selectRecent: (address: CustomerAddress) => unknown;
};

/** Chooses the address that the search was opened for, once; a new one may still be on its way. */
export function useNamedAddress(
  addressId: string | undefined,
  { selectSaved, selectRecent }: Ways,
) {
  const { getDeliveryAddressById } = useSavedAddress();
  const done = useRef<string>(undefined);
  const saved = addressId ? getDeliveryAddressById(addressId) : undefined;

  const choose = useEffectEvent((id: string) => {
    const recent = useRecentAddressStore.getState().getRecentAddressById(id);
    if (done.current === id || !(saved || recent)) return;
    done.current = id;
    if (saved) selectSaved(saved);
    else if (recent) selectRecent(recent);
  });
  useEffect(() => {
    if (addressId) choose(addressId);
  }, [addressId, saved]);
}
