import { RestaurantError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import { useSoftGeoCode } from '#/restaurants/addresses/useSoftGeoCode';
import { findRestaurantsByGeocode } from '#/restaurants/restaurantFetchHooks';
import { filterNearByRestaurants } from '#/restaurants/restaurantLoaders';
import { useRestaurantsStore } from '#/restaurants/restaurantsStore';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';

/** Those of the loaded list that are near a point, nearest first; none after a failure. */
export async function fetchNearbyRestaurants(
  lat: number,
  lng: number,
): Promise<RestaurantRecord[]> {
  try {
    const matches = await findRestaurantsByGeocode(lat, lng);
    const { allRestaurants } = useRestaurantsStore.getState();
    const byRefid = new Map(allRestaurants.map((restaurant) => [restaurant.refid, restaurant]));
    return filterNearByRestaurants(matches, byRefid);
  } catch (error) {
    logError(error, RestaurantError.FailedToFetchNearbyRestaurants);
    return [];
  }
}

/** Finds what is near a place that somebody described in their own words. */
export function useSearchByText<Answer>(findNearby: (lat: number, lng: number) => Promise<Answer>) {
  const { getSoftGeoCode } = useSoftGeoCode();

  return async function searchByText(text: string): Promise<Answer | []> {
    const answer = await getSoftGeoCode({ summaryLine: text });
    const { lat, lng, error } = answer?.softGeocode ?? {};
    if (lat && lng) return findNearby(lat, lng);

    if (!answer || error) {
      logError(
        new Error('Error fetching geocode for location string'),
        RestaurantError.FindRestaurantGeoCodeFail,
      );
    }
    return [];
  };
}
