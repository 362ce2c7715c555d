import { store } from '#/core/globalStore/store';
import {
  fetchAndStoreAllRestaurants,
  fetchNearbyRestaurants,
} from '#/orderState/bothMenus/marketRestaurants';
import { useRestaurantsStore } from '#/orderState/bothMenus/restaurantsStore';
import { keepsBothMenus } from '#/orderState/keepsBothMenus';
import { getAndSetRestaurants, getNearbyRestaurants } from '#/orderState/oneMenu/marketRestaurants';
import { restaurantsSlice } from '#/orderState/oneMenu/restaurantsSlice';
import type { GeoPoint } from '#/restaurants/addresses/addressTypes';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';

/** Whether the market's restaurants are loaded at this moment, for code that has waited for them. */
export function hasMarketRestaurants(): boolean {
  return keepsBothMenus()
    ? useRestaurantsStore.getState().allRestaurants.length > 0
    : restaurantsSlice.getRestaurants(store.getState()).size > 0;
}

/** The restaurant of the market that is nearest to a point; nothing after a failure. */
export async function findClosestRestaurant({
  latitude,
  longitude,
}: GeoPoint): Promise<RestaurantRecord | undefined> {
  const [loadMarket, findNearby] = keepsBothMenus()
    ? [fetchAndStoreAllRestaurants, fetchNearbyRestaurants]
    : [getAndSetRestaurants, getNearbyRestaurants];
  // The search for nearby restaurants looks through the market's list.
  if (!hasMarketRestaurants()) await loadMarket();
  const found = await findNearby(latitude, longitude);
  return Array.isArray(found) ? found[0] : undefined;
}
