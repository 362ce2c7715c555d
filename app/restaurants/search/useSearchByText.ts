import { RestaurantError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import { useSoftGeoCode } from '#/restaurants/addresses/useSoftGeoCode';
import type { FoundRestaurants } from '#/restaurants/restaurantLoaders';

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
