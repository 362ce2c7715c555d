import { RestaurantError } from '#/core/logging/errorCodes';
import { describeError } from '#/core/logging/errorMessage';
import { logError } from '#/core/logging/logger';
import { findRestaurantsByGeocode } from '#/orderState/bothMenus/restaurantFetchHooks';
import { useRestaurantsStore } from '#/orderState/bothMenus/restaurantsStore';
import { useSoftGeoCode } from '#/restaurants/addresses/useSoftGeoCode';
import { filterNearByRestaurants } from '#/restaurants/restaurantLoaders';
import type { FoundRestaurants } from '#/restaurants/restaurantLoaders';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';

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

/** Like `findNearbyRestaurants`, but empty after a failure. */
export async function fetchNearbyRestaurants(
  lat: number,
  lng: number,
): Promise<RestaurantRecord[]> {
  const found = await findNearbyRestaurants(lat, lng);
  return Array.isArray(found) ? found : [];
}

/** Finds what is near a place that somebody described in their own words. */
export function useSearchByText(
  findNearby: (lat: number, lng: number) => Promise<FoundRestaurants>,
) {
  const { getSoftGeoCode } = useSoftGeoCode();

  return async function searchByText(text: string): Promise<FoundRestaurants> {
    const answer = await getSoftGeoCode({ summaryLine: text });
    const { lat, lng, error } = answer?.softGeocode ?? {};
    if (lat && lng) return findNearby(lat, lng);

    const failure = new Error('Error fetching geocode for location string');
    if (!answer || error) logError(failure, RestaurantError.FindRestaurantGeoCodeFail);
    // An error inside an answer tells of a place that nobody knows.
    return answer ? [] : { error: failure.message };
  };
}
