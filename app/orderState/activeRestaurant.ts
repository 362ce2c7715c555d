import { useSyncExternalStore } from 'react';

import { useFeaturesStore } from '#/core/config/features/featuresStore';
import { store } from '#/core/globalStore/store';
import { subscribeToStores } from '#/core/persistedStores/subscribeToStores';
import {
  getLocalisedActiveRestaurant,
  localisedStores,
} from '#/orderState/bothMenus/localisedActiveRestaurant';
import { useLocalisedRestaurantsStore } from '#/orderState/bothMenus/localisedRestaurantsStore';
import { keepsBothMenus, useKeepsBothMenus } from '#/orderState/keepsBothMenus';
import { restaurantsSlice } from '#/orderState/oneMenu/restaurantsSlice';
import type { RestaurantsState } from '#/orderState/oneMenu/restaurantsSlice';
import type { MaybeRestaurant, RestaurantRecord } from '#/restaurants/restaurantTypes';

/** The global store holds an empty record until a restaurant is chosen. */
export const isChosen = (restaurant: MaybeRestaurant): restaurant is RestaurantRecord =>
  Boolean(restaurant?.refid);

/**
 * The active restaurant wherever it is kept. As a selector of the global store it notices only
 * changes of that store, not of the restaurants' own stores.
 */
export function getActiveRestaurantAdapter(state: { Restaurants: RestaurantsState }) {
  return keepsBothMenus()
    ? getLocalisedActiveRestaurant()
    : restaurantsSlice.getActiveRestaurant(state);
}

export const getActiveRestaurantServiceAdapter = () => getActiveRestaurantAdapter(store.getState());

// A feature decides whether the restaurant lives in the global store or in stores of its own.
const subscribe = subscribeToStores([store, useFeaturesStore, ...localisedStores]);

/** The active restaurant wherever it is kept, the same record until it changes. */
export function useActiveRestaurantAdapter() {
  return useSyncExternalStore(subscribe, getActiveRestaurantServiceAdapter);
}

/** The restaurant that the customer chose for deliveries, if it is kept while an order is collected. */
export function useKeptDeliveryRefid(): string | null {
  const keepsBoth = useKeepsBothMenus();
  const refid = useLocalisedRestaurantsStore((chosen) => chosen.localisedDeliveryRestaurantRefId);
  return keepsBoth ? refid : null;
}
