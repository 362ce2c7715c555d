import { useSyncExternalStore } from 'react';

import { useFeaturesStore } from '#/core/config/featuresStore';
import { store } from '#/core/store/store';
import { subscribeToStores } from '#/core/stores/subscribeToStores';
import { getActiveRestaurantServiceAdapter } from '#/restaurants/activeRestaurant';
import { useLocalisedRestaurantsStore } from '#/restaurants/localisedRestaurantsStore';
import { useOrderModeAndServiceTypeStore } from '#/restaurants/orderModeStore';
import { useRestaurantsStore } from '#/restaurants/restaurantsStore';

// A feature decides whether the restaurant lives in the global store or in stores of its own.
const subscribe = subscribeToStores([
  store,
  useFeaturesStore,
  useOrderModeAndServiceTypeStore,
  useLocalisedRestaurantsStore,
  useRestaurantsStore,
]);

/** The active restaurant wherever it is kept, the same record until it changes. */
export function useActiveRestaurantAdapter() {
  return useSyncExternalStore(subscribe, getActiveRestaurantServiceAdapter);
}
