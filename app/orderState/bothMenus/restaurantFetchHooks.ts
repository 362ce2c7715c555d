import { useConfig } from '#/core/config/ConfigProvider';
import { askedAnew } from '#/core/graphql/askedAnew';
import { RestaurantError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import { isError } from '#/core/rest/ApiResult';
import type { ApiResult } from '#/core/rest/ApiResult';
import { useRestaurantsStore } from '#/orderState/bothMenus/restaurantsStore';
import { MODE_TYPE } from '#/orderState/orderTypes';
import type { ModeType } from '#/orderState/orderTypes';
import { useVexaDeliveryGraphQLClient } from '#/restaurants/deliveryService/VexaDeliveryProvider';
import { searchRestaurants } from '#/restaurants/deliveryService/vexaDeliveryService';
import type { RestaurantSearchInput } from '#/restaurants/deliveryService/vexaDeliveryService';
import { readRestaurants } from '#/restaurants/readRestaurants';
import {
  loadAllRestaurants,
  loadRestaurantDetails,
  loadRestaurantsByGeocode,
} from '#/restaurants/restaurantLoaders';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';

const AN_HOUR = 3_600_000;

/** What a call answered; a failure is logged and thrown. */
function answerOf<Body>(result: ApiResult<Body>, failure: string, code: string): Body {
  if (!isError(result)) return result;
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

/** Keeps the market's restaurants for this run of the app; after a failure those from before. */
export async function fetchAndStoreAllRestaurants() {
  try {
    useRestaurantsStore.getState().setAllRestaurants(await findAllRestaurants());
  } catch (error) {
    logError(error, RestaurantError.FailedToFetchAndStoreAllRestaurants);
  }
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

type DeliverySearch = { search: RestaurantSearchInput };

/** Asks the delivery service for one restaurant, which comes with its quote. */
export function useFetchDeliveryRestaurantInfo() {
  const client = useVexaDeliveryGraphQLClient();

  async function fetchRestaurant(variables: DeliverySearch): Promise<RestaurantRecord> {
    const { data, error } = await client.query({
      ...askedAnew,
      query: searchRestaurants,
      variables,
    });
    const refId = variables.search.refid;
    if (error) logError(error, RestaurantError.DeliveryRestaurantFetchRequestFail, { refId });

    // Beside an error it may lack its quote.
    const [restaurant] = error ? [] : readRestaurants(data?.searchRestaurants);
    if (!restaurant) throw new Error(`No answer about delivery from restaurant ${refId}`);
    return restaurant;
  }

  return { fetchRestaurant };
}

/** Loads restaurants and keeps them across restarts; a failed load is logged and keeps the old. */
export function useLoadRestaurantDetails() {
  const maxAge = useConfig().restaurantStaleTimeInHours * AN_HOUR;
  const { fetchRestaurant } = useFetchDeliveryRestaurantInfo();

  const storeRestaurant = (modeType: ModeType, restaurant: RestaurantRecord) =>
    useRestaurantsStore.getState().setRestaurant(modeType, restaurant, maxAge);

  async function loadRestaurantInfo(
    refid: string,
    modeType: ModeType,
  ): Promise<RestaurantRecord | undefined> {
    const restaurant = await loadRestaurant(refid);
    if (restaurant) storeRestaurant(modeType, restaurant);
    return restaurant;
  }

  /** The same for a restaurant as the delivery service describes it. */
  async function loadDeliveryRestaurantInfo(variables: DeliverySearch): Promise<void> {
    try {
      storeRestaurant(MODE_TYPE.DELIVERY, await fetchRestaurant(variables));
    } catch (error) {
      logError(error, RestaurantError.DeliveryRestaurantLoadRequestFail);
    }
  }

  return { storeRestaurant, loadRestaurantInfo, loadDeliveryRestaurantInfo };
}
