import { useSyncExternalStore } from 'react';

import { useFeaturesStore } from '#/core/config/features/featuresStore';
import { store } from '#/core/globalStore/store';
import { subscribeToStores } from '#/core/persistedStores/subscribeToStores';
import type { MenuFileCategory, MenuProduct } from '#/menu/menuTypes';
import { getActiveMenuCategoriesAdapter, getActiveMenuItemsAdapter } from '#/orderState/activeMenu';
import { useMenuStore } from '#/orderState/bothMenus/menuStore';
import { useOrderModeAndServiceTypeStore } from '#/orderState/bothMenus/orderModeStore';

// A feature decides whether the menu lives in the global store or in its own.
const subscribe = subscribeToStores([
  store,
  useFeaturesStore,
  useOrderModeAndServiceTypeStore,
  useMenuStore,
]);

/** The products that are on sale now, the same list while the menu is the same. */
export function useActiveMenuItems(): MenuProduct[] | undefined {
  return useSyncExternalStore(subscribe, getActiveMenuItemsAdapter);
}

const getCategories = () => getActiveMenuCategoriesAdapter(store.getState());

/** The categories of the menu that is on sale now, likewise. */
export function useActiveMenuCategories(): MenuFileCategory[] | undefined {
  return useSyncExternalStore(subscribe, getCategories);
}
