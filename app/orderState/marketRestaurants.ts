import { store } from '#/core/globalStore/store';
import { noAnswer } from '#/core/rest/ApiResult';
import {
  fetchAndStoreAllRestaurants,
  findNearbyRestaurants,
} from '#/orderState/bothMenus/marketRestaurants';
import { useRestaurantsStore } from '#/orderState/bothMenus/restaurantsStore';
import { keepsBothMenus } from '#/orderState/keepsBothMenus';
import { getAndSetRestaurants, getNearbyRestaurants } from '#/orderState/oneMenu/marketRestaurants';
import { restaurantsSlice } from '#/orderState/oneMenu/restaurantsSlice';
import type { GeoPoint } from '#/restaurants/addresses/addressTypes';
import { failed } from '#/restaurants/restaurantLoaders';
import type { FoundRestaurants } from '#/restaurants/restaurantLoaders';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';

const hasMarketRestaurants = () =>
  keepsBothMenus()
    ? useRestaurantsStore.getState().allRestaurants.length > 0
    : restaurantsSlice.getRestaurants(store.getState()).size > 0;

async function load(): Promise<void> {
  const keepsBoth = keepsBothMenus();
  await (keepsBoth ? fetchAndStoreAllRestaurants() : getAndSetRestaurants());
  // On the first start, the features may come meanwhile, and with them another place for the list.
  if (keepsBothMenus() !== keepsBoth) await load();
}

let loading: Promise<void> | undefined;

/** Loads the market's restaurants; those from before stay after a failure. */
export function loadMarketRestaurants(): Promise<void> {
  loading ??= load().finally(() => {
    loading = undefined;
  });
  return loading;
}

/** The market's restaurants near a point, nearest first. */
export async function findInMarket(lat: number, lng: number): Promise<FoundRestaurants> {
  // The search looks through the market's list.
  if (!hasMarketRestaurants()) await loadMarketRestaurants();
  if (!hasMarketRestaurants()) return failed(noAnswer);
  return keepsBothMenus() ? findNearbyRestaurants(lat, lng) : getNearbyRestaurants(lat, lng);
}

/** The restaurant of the market that is nearest to a point; nothing after a failure. */
export async function findClosestRestaurant({
  latitude,
  longitude,
}: GeoPoint): Promise<RestaurantRecord | undefined> {
  const found = await findInMarket(latitude, longitude);
  return Array.isArray(found) ? found[0] : undefined;
}
