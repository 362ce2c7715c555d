import { createPersistedStore } from '#/core/persistedStores/createPersistedStore';
import { StoreName } from '#/core/persistedStores/storeNames';
import { useRestaurantsStore } from '#/orderState/bothMenus/restaurantsStore';
import { isDelivery } from '#/orderState/orderTypes';
import type { ModeType } from '#/orderState/orderTypes';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';

type LocalisedRestaurantsState = {
  /** Whether these were active when the app last looked, and not the global store's. */
  isInForce: boolean | null;
  setIsInForce: (isInForce: boolean) => void;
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
    isInForce: null,
    setIsInForce: (isInForce) => set({ isInForce }),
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

/** The restaurant that the customer chose for an order mode. */
export function getLocalisedRefid(modeType: ModeType): string | null {
  const chosen = useLocalisedRestaurantsStore.getState();
  return isDelivery(modeType)
    ? chosen.localisedDeliveryRestaurantRefId
    : chosen.localisedCollectRestaurantRefId;
}

export function setLocalisedRefid(modeType: ModeType, refid: string) {
  const chosen = useLocalisedRestaurantsStore.getState();
  if (isDelivery(modeType)) chosen.setLocalisedDeliveryRestaurant(refid);
  else chosen.setLocalisedCollectRestaurant(refid);
}
