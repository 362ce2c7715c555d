import { RestaurantError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import { isApiFailure } from '#/core/rest/ApiResult';
import type { ApiResult } from '#/core/rest/ApiResult';
import {
  loadAllRestaurants,
  loadRestaurantDetails,
  loadRestaurantsByGeocode,
} from '#/restaurants/restaurantLoaders';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';

/** What a call answered; a failure is logged and thrown. */
function answerOf<Body>(result: ApiResult<Body>, failure: string, code: string): Body {
  if (!isApiFailure(result)) return result;
  const error = new Error(failure);
  logError(error, code);
  throw error;
}

export async function findAllRestaurants() {
  return answerOf(
    await loadAllRestaurants(),
    'Failed to fetch all restaurants',
    RestaurantError.FailedToFetchAllRestaurants,
  );
}

export async function fetchRestaurantDetails(refid: string) {
  return answerOf(
    await loadRestaurantDetails(refid),
    `Error fetching restaurant - refId: ${refid}`,
    RestaurantError.RestaurantFetchRequestFail,
  );
}

/** A restaurant's record; nothing after a failure, which is logged. */
export async function loadRestaurant(refid: string): Promise<RestaurantRecord | undefined> {
  try {
    return await fetchRestaurantDetails(refid);
  } catch (error) {
    logError(error, RestaurantError.RestaurantLoadRequestFail);
    return undefined;
  }
}

/** The restaurants near a point by refid and distance, nearest first. */
export async function findRestaurantsByGeocode(lat: number, lng: number) {
  return answerOf(
    await loadRestaurantsByGeocode(lat, lng),
    'Failed to fetch nearby restaurants using geocode',
    RestaurantError.FailedToFindRestaurantsByGeoCode,
  );
}
