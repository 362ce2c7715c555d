import { useSyncExternalStore } from 'react';
import { useSelector } from 'react-redux';

import { useFeaturesStore } from '#/core/config/features/featuresStore';
import { store } from '#/core/globalStore/store';
import { subscribeToStores } from '#/core/persistedStores/subscribeToStores';
import type { MenuFileCategory, MenuProduct } from '#/menu/menuTypes';
import type { V10Menu } from '#/menu/V10Menu';
import { getActiveMenuCategoriesAdapter, getActiveMenuItemsAdapter } from '#/orderState/activeMenu';
import { useMenuStore } from '#/orderState/bothMenus/menuStore';
import { useOrderModeAndServiceTypeStore } from '#/orderState/bothMenus/orderModeStore';
import { useV10Menu } from '#/orderState/bothMenus/useV10Menu';
import { useKeepsBothMenus } from '#/orderState/keepsBothMenus';
import { v10MenuSlice } from '#/orderState/oneMenu/v10MenuSlice';

/** The menu for every screen, wherever it is kept. */
export function useV10MenuAdapter(): V10Menu {
  const keepsBoth = useKeepsBothMenus();
  const withStateSaving = useV10Menu();
  const inGlobalStore = useSelector(v10MenuSlice.getV10Menu);
  return keepsBoth ? withStateSaving : inGlobalStore;
}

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

/** The products of all menus on the phone: past orders may be from another than the active one. */
export function useKnownProducts(): MenuProduct[] {
  const { products } = useV10MenuAdapter();
  const { collectRestaurantMenu, deliveryRestaurantMenu } = useMenuStore();
  return [
    ...products,
    ...(collectRestaurantMenu?.items ?? []),
    ...(deliveryRestaurantMenu?.items ?? []),
  ];
}
