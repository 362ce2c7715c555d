import { useSyncExternalStore } from 'react';

import { subscribeToStores } from '#/core/persistedStores/subscribeToStores';
import {
  getLocalisedActiveRestaurant,
  localisedStores,
} from '#/orderState/bothMenus/localisedActiveRestaurant';
import { setLocalisedRefid } from '#/orderState/bothMenus/localisedRestaurantsStore';
import { useOrderModeAndServiceTypeStore } from '#/orderState/bothMenus/orderModeStore';
import { useLoadRestaurantDetails } from '#/orderState/bothMenus/useLoadRestaurantDetails';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';

const getModeType = () => useOrderModeAndServiceTypeStore.getState().modeType;

const subscribe = subscribeToStores(localisedStores);

/** Follows a chosen restaurant through all the stores that decide which one it is. */
export function useChosenRestaurant(read: () => RestaurantRecord | undefined) {
  return useSyncExternalStore(subscribe, read);
}

/** The restaurant of the current order mode while collect and delivery have one each. */
export function useActiveRestaurant() {
  const { loadRestaurantInfo } = useLoadRestaurantDetails();

  return {
    activeRestaurant: useChosenRestaurant(getLocalisedActiveRestaurant),
    /** Loads its record anew; the stored one stays after a failure. */
    async updateActiveRestaurant() {
      const refid = getLocalisedActiveRestaurant()?.refid;
      if (refid) await loadRestaurantInfo(refid, getModeType());
    },
    setActiveRestaurant: (refid: string) => setLocalisedRefid(getModeType(), refid),
  };
}
