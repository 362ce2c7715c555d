import { useEffect } from 'react';

import { isDeliveryProductDeepLink } from '#/navigation/deepLinks/deliveryLinks';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';

/** Whether a link to a product or category is being followed. */
export const isFollowingProductLink = () =>
  isDeliveryProductDeepLink(useFindRestaurantStore.getState().activeDeepLink);

/** Ends the link that led to the page when the customer leaves it. */
export function useClearLinkOnLeave() {
  useEffect(() => {
    const { activeDeepLink, setActiveDeepLink } = useFindRestaurantStore.getState();
    if (!isFollowingProductLink()) return undefined;
    return () => {
      // Another link may have led away from here.
      const isSame = useFindRestaurantStore.getState().activeDeepLink === activeDeepLink;
      if (isSame) setActiveDeepLink('');
    };
  }, []);
}
