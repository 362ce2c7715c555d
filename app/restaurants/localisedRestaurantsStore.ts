import { createPersistedStore } from '#/core/stores/createPersistedStore';
import { StoreName } from '#/core/stores/storeNames';
import { useRestaurantsStore } from '#/restaurants/restaurantsStore';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';

type LocalisedRestaurantsState = {
  localisedCollectRestaurantRefId: string | null;
  localisedDeliveryRestaurantRefId: string | null;
  setLocalisedCollectRestaurant: (refid: string | null) => void;
  setLocalisedDeliveryRestaurant: (refid: string | null) => void;
  getLocalisedCollectRestaurant: () => RestaurantRecord | undefined;
  getLocalisedDeliveryRestaurant: () => RestaurantRecord | undefined;
  reset: () => void;
};

const noneChosen = {
  localisedCollectRestaurantRefId: null,
  localisedDeliveryRestaurantRefId: null,
};

/** The restaurants that the customer chose: one to collect from and one that delivers. */
export const useLocalisedRestaurantsStore = createPersistedStore<LocalisedRestaurantsState>(
  StoreName.LocalisedRestaurants,
  (set, get) => ({
    ...noneChosen,
    setLocalisedCollectRestaurant: (refid) => set({ localisedCollectRestaurantRefId: refid }),
    setLocalisedDeliveryRestaurant: (refid) => set({ localisedDeliveryRestaurantRefId: refid }),
    getLocalisedCollectRestaurant() {
      const refid = get().localisedCollectRestaurantRefId;
      if (!refid) return undefined;
      return useRestaurantsStore.getState().getCollectRestaurantByRefid(refid);
    },
    getLocalisedDeliveryRestaurant() {
      const refid = get().localisedDeliveryRestaurantRefId;
      if (!refid) return undefined;
      return useRestaurantsStore.getState().getDeliveryRestaurantByRefid(refid);
    },
    reset: () => set(noneChosen),
  }),
);
