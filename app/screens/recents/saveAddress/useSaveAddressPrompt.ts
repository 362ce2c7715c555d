import { useNavigation } from '@react-navigation/native';
import type { NavigationProp } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { useConfig } from '#/core/config/ConfigProvider';
import { useMember } from '#/core/member/MemberProvider';
import type { ScreenNames } from '#/core/ScreenNames';
import type { RouteParams } from '#/navigation/routeParams';
import type { CustomerAddress } from '#/restaurants/addresses/addressTypes';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import { isNewAddress } from '#/screens/recents/saveAddress/isNewAddress';

/** Lets the customer see the new order first. */
const PAUSE = 1000;

/** The address of a delivery that has just been ordered, while the customer is asked to save it. */
export function useSaveAddressPrompt(params: RouteParams[ScreenNames.recentOrders]) {
  const { allowAddressBook } = useConfig();
  const { setParams } = useNavigation<NavigationProp<RouteParams, ScreenNames.recentOrders>>();
  const { addresses, isGettingAddresses, getAddressesError } = useMember();
  const [address, setAddress] = useState<CustomerAddress>();

  const offer = useEffectEvent(() => {
    // Cleared, or the same parameter after the next delivery would change nothing.
    setParams({ showSaveAddressModal: undefined });
    const { deliveryAddress } = useFindRestaurantStore.getState();
    const isKnown = !isGettingAddresses && !getAddressesError;
    if (!allowAddressBook || !deliveryAddress || !isKnown) return;
    if (isNewAddress(deliveryAddress, addresses)) setAddress(deliveryAddress);
  });
  const isAsked = params?.showSaveAddressModal;
  useEffect(() => {
    if (!isAsked) return undefined;
    const timer = setTimeout(offer, PAUSE);
    return () => clearTimeout(timer);
  }, [isAsked]);

  return { address, close: () => setAddress(undefined) };
}
