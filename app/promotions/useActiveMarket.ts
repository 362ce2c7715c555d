import { useSyncExternalStore } from 'react';

import { useFeaturesStore } from '#/core/config/featuresStore';
import { store } from '#/core/store/store';
import { subscribeToStores } from '#/core/stores/subscribeToStores';
import { getActiveMenuItemsAdapter } from '#/menu/activeMenu';
import { useMenuStore } from '#/menu/menuStore';
import type { RewardCountry } from '#/promotions/promotionTypes';
import { getActiveRestaurantServiceAdapter } from '#/restaurants/activeRestaurant';
import { useLocalisedRestaurantsStore } from '#/restaurants/localisedRestaurantsStore';
import { useOrderModeAndServiceTypeStore } from '#/restaurants/orderModeStore';
import { useRestaurantsStore } from '#/restaurants/restaurantsStore';

// A feature decides whether the restaurant and its menu live in the global store or in their own.
const subscribe = subscribeToStores([
  store,
  useFeaturesStore,
  useOrderModeAndServiceTypeStore,
  useLocalisedRestaurantsStore,
  useRestaurantsStore,
  useMenuStore,
]);

function getCountry(): RewardCountry {
  const countryCode = getActiveRestaurantServiceAdapter()?.countryCode;
  return String(countryCode).toUpperCase() === 'IE' ? 'IE' : 'GB';
}

/** Where the customer orders: the country of the active restaurant, and what is on its menu. */
export function useActiveMarket() {
  return {
    countryCode: useSyncExternalStore(subscribe, getCountry),
    menuItems: useSyncExternalStore(subscribe, getActiveMenuItemsAdapter),
  };
}
