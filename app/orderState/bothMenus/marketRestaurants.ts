import { RestaurantError } from '#/core/logging/errorCodes';
import { describeError } from '#/core/logging/errorMessage';
import { logError } from '#/core/logging/logger';
import {
  findAllRestaurants,
  findRestaurantsByGeocode,
} from '#/orderState/bothMenus/fetchRestaurants';
import { useRestaurantsStore } from '#/orderState/bothMenus/restaurantsStore';
import { filterNearByRestaurants } from '#/restaurants/restaurantLoaders';
import type { FoundRestaurants } from '#/restaurants/restaurantLoaders';

/** Keeps the market's restaurants for this run of the app; after a failure those from before. */
export async function fetchAndStoreAllRestaurants() {
  try {
    useRestaurantsStore.getState().setAllRestaurants(await findAllRestaurants());
  } catch (error) {
    logError(error, RestaurantError.FailedToFetchAndStoreAllRestaurants);
  }
}

/** The loaded restaurants near a point, nearest first. */
export async function findNearbyRestaurants(lat: number, lng: number): Promise<FoundRestaurants> {
  try {
    const matches = await findRestaurantsByGeocode(lat, lng);
    const { allRestaurants } = useRestaurantsStore.getState();
    const byRefid = new Map(allRestaurants.map((restaurant) => [restaurant.refid, restaurant]));
    return filterNearByRestaurants(matches, byRefid);
  } catch (error) {
    logError(error, RestaurantError.FailedToFetchNearbyRestaurants);
    return { error: describeError(error).message };
  }
}
