import { createPersistedStore } from '#/core/persistedStores/createPersistedStore';
import { StoreName } from '#/core/persistedStores/storeNames';
import { mergeMatchingFields } from '#/core/records/mergeMatchingFields';
import { isDelivery } from '#/orderState/orderTypes';
import type { ModeType } from '#/orderState/orderTypes';
import { readStoredRestaurant } from '#/restaurants/readRestaurants';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';

/** A restaurant as it was last loaded for collecting and for delivery. */
type StoredRestaurant = { restaurant?: RestaurantRecord; deliveryRestaurant?: RestaurantRecord };

/** By refid. */
type RestaurantsList = Partial<Record<string, StoredRestaurant>>;

type RestaurantsState = {
  restaurantsList: RestaurantsList;
  /** All of the market; fetched anew in each run of the app. */
  allRestaurants: RestaurantRecord[];
  setAllRestaurants: (restaurants: RestaurantRecord[]) => void;
  /** Keeps a record for one mode and lets go of that mode's records which have reached the age. */
  setRestaurant: (mode: ModeType, restaurant: RestaurantRecord, maxAgeMs: number) => void;
  getCollectRestaurantByRefid: (refid: string) => RestaurantRecord | undefined;
  getDeliveryRestaurantByRefid: (refid: string) => RestaurantRecord | undefined;
  reset: () => void;
};

const leaveOut = ['allRestaurants'] as const;

function restore(stored: unknown, initial: RestaurantsState): RestaurantsState {
  const state = mergeMatchingFields(stored, initial, leaveOut);
  const entries = Object.entries(state.restaurantsList).map(([refid, records]) => {
    const checked = Object.entries(records ?? {}).map(([member, record]) => [
      member,
      record && readStoredRestaurant(record),
    ]);
    return [refid, Object.fromEntries(checked)];
  });
  return { ...state, restaurantsList: Object.fromEntries(entries) };
}

export const useRestaurantsStore = createPersistedStore<RestaurantsState>(
  StoreName.Restaurants,
  (set, get) => ({
    restaurantsList: {},
    allRestaurants: [],
    setAllRestaurants: (allRestaurants) => set({ allRestaurants }),
    setRestaurant(mode, restaurant, maxAgeMs) {
      const member = isDelivery(mode) ? 'deliveryRestaurant' : 'restaurant';
      const now = Date.now();
      const isStale = (record?: RestaurantRecord) =>
        record?.setAt !== undefined && now - record.setAt >= maxAgeMs;

      const { restaurantsList } = get();
      const kept = Object.entries(restaurantsList).map(([refid, stored]) => [
        refid,
        isStale(stored?.[member]) ? { ...stored, [member]: undefined } : stored,
      ]);
      set({
        restaurantsList: {
          ...Object.fromEntries(kept),
          [restaurant.refid]: {
            ...restaurantsList[restaurant.refid],
            [member]: { ...restaurant, setAt: now },
          },
        },
      });
    },
    getCollectRestaurantByRefid: (refid) => get().restaurantsList[refid]?.restaurant,
    getDeliveryRestaurantByRefid: (refid) => get().restaurantsList[refid]?.deliveryRestaurant,
    reset: () => set({ restaurantsList: {} }),
  }),
  { leaveOut, merge: restore },
);
