import { useSyncExternalStore } from 'react';

import { useFeaturesStore } from '#/core/config/featuresStore';
import { store } from '#/core/store/store';
import { getActiveMenuItemsAdapter } from '#/menu/activeMenu';
import { useMenuStore } from '#/menu/menuStore';
import type { MenuProduct } from '#/menu/menuTypes';
import { useOrderModeAndServiceTypeStore } from '#/restaurants/orderModeStore';

// A feature decides whether the menu lives in the global store or in its own.
const stores = [store, useFeaturesStore, useOrderModeAndServiceTypeStore, useMenuStore];

function subscribe(onChange: () => void) {
  const stops = stores.map((each) => each.subscribe(onChange));
  return () => stops.forEach((stop) => stop());
}

/** The products that are on sale now, the same list while the menu is the same. */
export function useActiveMenuItems(): MenuProduct[] | undefined {
  return useSyncExternalStore(subscribe, getActiveMenuItemsAdapter);
}
