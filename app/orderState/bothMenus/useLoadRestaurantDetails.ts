import { useConfig } from '#/core/config/ConfigProvider';
import { uncachedQuery } from '#/core/graphql/uncachedQuery';
import { RestaurantError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import { loadRestaurant } from '#/orderState/bothMenus/fetchRestaurants';
import { useRestaurantsStore } from '#/orderState/bothMenus/restaurantsStore';
import { MODE_TYPE } from '#/orderState/orderTypes';
import type { ModeType } from '#/orderState/orderTypes';
import { useVexaDeliveryGraphQLClient } from '#/restaurants/deliveryService/VexaDeliveryProvider';
import { searchRestaurants } from '#/restaurants/deliveryService/vexaDeliveryService';
import type { RestaurantSearchInput } from '#/restaurants/deliveryService/vexaDeliveryService';
import { readRestaurants } from '#/restaurants/readRestaurants';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';

const AN_HOUR = 3_600_000;

type DeliverySearch = { search: RestaurantSearchInput };

/** Asks the delivery service for one restaurant, which comes with its quote. */
export function useFetchDeliveryRestaurantInfo() {
  const client = useVexaDeliveryGraphQLClient();

  async function fetchRestaurant(variables: DeliverySearch): Promise<RestaurantRecord> {
    const { data, error } = await client.query({
      ...uncachedQuery,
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
