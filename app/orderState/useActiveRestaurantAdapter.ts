import { useSyncExternalStore } from 'react';

import { useFeaturesStore } from '#/core/config/features/featuresStore';
import { store } from '#/core/globalStore/store';
import { subscribeToStores } from '#/core/persistedStores/subscribeToStores';
import { getActiveRestaurantServiceAdapter, localisedStores } from '#/orderState/activeRestaurant';

// A feature decides whether the restaurant lives in the global store or in stores of its own.
const subscribe = subscribeToStores([store, useFeaturesStore, ...localisedStores]);

/** The active restaurant wherever it is kept, the same record until it changes. */
export function useActiveRestaurantAdapter() {
  return useSyncExternalStore(subscribe, getActiveRestaurantServiceAdapter);
}
