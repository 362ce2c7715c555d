import { EnvUtils } from '#/core/config/EnvUtils';
import { validRecords } from '#/core/records/validRecords';
import { isApiFailure, noAnswer } from '#/core/rest/ApiResult';
import type { ApiFailure, ApiResult } from '#/core/rest/ApiResult';
import { apiV3, restGet, restPost } from '#/core/rest/restRequest';
import { mapRestaurantInfo } from '#/restaurants/hours/restaurantHours';
import { readRestaurants } from '#/restaurants/readRestaurants';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';

/** A restaurant near a point, by its distance in metres. */
type NearbyMatch = { refid: string; distance: number };

/** The list that a call promises, once read; any other answer is a failed call. */
function asList<Item>(result: ApiResult<Item[]>, read: (list: Item[]) => Item[]) {
  if (isApiFailure(result)) return result;
  return Array.isArray(result) ? read(result) : noAnswer;
}

const readMatches = (answered: NearbyMatch[]) =>
  validRecords('restaurants nearby', answered, ({ distance }) => Number.isFinite(distance));

/** The restaurants that the service didn't know when it was last asked for them. */
const unknownRestaurants = new Set<string>();

export const isRestaurantUnknown = (refid: string) => unknownRestaurants.has(refid);

/** A restaurant's record; any other answer is a failed call. */
export async function loadRestaurantDetails(refid: string): Promise<ApiResult<RestaurantRecord>> {
  const path = EnvUtils.getEnvParamOrThrow('apiEndpoints.restaurantDetails', { sfid: refid });
  const result = await restGet<RestaurantRecord>(path, apiV3());
  if (isApiFailure(result)) {
    if (result.status === 404) unknownRestaurants.add(refid);
    return result;
  }
  unknownRestaurants.delete(refid);
  const [restaurant] = readRestaurants([result]);
  return restaurant?.refid === refid ? restaurant : noAnswer;
}

export async function loadAllRestaurants() {
  const codemarket = EnvUtils.getEnvParamOrThrow('marketCode');
  const path = EnvUtils.getEnvParamOrThrow('apiEndpoints.findAllRestaurants', { codemarket });
  return asList(await restGet<RestaurantRecord[]>(path, apiV3()), readRestaurants);
}

/** The restaurants near a point, nearest first. */
export async function loadRestaurantsByGeocode(lat: number, lng: number) {
  const path = EnvUtils.getEnvParamOrThrow('apiEndpoints.findRestaurantGeocode');
  return asList(await restPost<NearbyMatch[]>(path, { lat, lng }, apiV3()), readMatches);
}

type Failed = { error: string };

/** Nearest first, each with its distance. */
export type FoundRestaurants = RestaurantRecord[] | Failed;

/** What a failed call tells, never empty. */
export function failed({ message }: ApiFailure): Failed {
  return { error: message || '500.error' };
}

/** All restaurants of the market by refid. */
export async function getAllRestaurants(): Promise<Map<string, RestaurantRecord> | Failed> {
  const result = await loadAllRestaurants();
  if (isApiFailure(result)) return failed(result);
  return new Map(result.map((restaurant) => [restaurant.refid, restaurant]));
}

/** The matches that are known restaurants, each with its distance. */
export function filterNearByRestaurants(
  matches: NearbyMatch[],
  restaurants: Map<string, RestaurantRecord>,
): RestaurantRecord[] {
  return matches.flatMap(({ refid, distance }) => {
    const restaurant = restaurants.get(refid);
    return restaurant ? [{ ...restaurant, distance }] : [];
  });
}

export async function getRestaurantDetails(refid: string) {
  const result = await loadRestaurantDetails(refid);
  return isApiFailure(result) ? failed(result) : mapRestaurantInfo(result);
}
