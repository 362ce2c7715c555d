import { store } from '#/core/globalStore/store';
import { RestaurantError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import { isApiFailure } from '#/core/rest/ApiResult';
import { restaurantsSlice } from '#/orderState/oneMenu/restaurantsSlice';
import {
  failed,
  filterNearByRestaurants,
  getAllRestaurants,
  loadRestaurantsByGeocode,
} from '#/restaurants/restaurantLoaders';
import type { FoundRestaurants } from '#/restaurants/restaurantLoaders';

/** Puts the market's restaurants into the global store; after a failure those from before stay. */
export async function getAndSetRestaurants() {
  const restaurants = await getAllRestaurants();
  if (restaurants instanceof Map) store.dispatch(restaurantsSlice.setRestaurants(restaurants));
  else logError(restaurants.error, RestaurantError.FailedToFetchAllRestaurants);
}

/** Joins with the global store's list, so nothing is nearby before that list is loaded. */
export async function getNearbyRestaurants(lat: number, lng: number): Promise<FoundRestaurants> {
  const result = await loadRestaurantsByGeocode(lat, lng);
  if (isApiFailure(result)) return failed(result);
  return filterNearByRestaurants(result, restaurantsSlice.getRestaurants(store.getState()));
}
