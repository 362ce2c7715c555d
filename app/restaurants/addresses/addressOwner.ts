import { useEffect } from 'react';

import { useUser } from '#/core/member/UserProvider';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import { useRecentAddressStore } from '#/restaurants/addresses/recentAddressStore';
import { useRecentSearchesStore } from '#/restaurants/search/recentSearchesStore';

/** Forgets where the last customer's deliveries went, and where they looked for restaurants. */
export function clearAddresses() {
  useFindRestaurantStore.getState().reset();
  useFindRestaurantStore.setState({
    deliveryAddress: null,
    deliveryQuote: null,
    getQuoteStatus: 'null',
  });
  useRecentAddressStore.getState().reset();
  useRecentSearchesStore.getState().reset();
}

/**
 * Keeps the places of a member whose session ended by itself, but only until somebody else
 * signs in, perhaps after a restart. Those of a guest become the member's own.
 */
export function useAddressOwner() {
  const memberId = useUser().user?.externaluserid;

  useEffect(() => {
    if (!memberId) return;
    const { ownerId } = useRecentAddressStore.getState();
    if (ownerId && ownerId !== memberId) clearAddresses();
    useRecentAddressStore.setState({ ownerId: memberId });
  }, [memberId]);
}
