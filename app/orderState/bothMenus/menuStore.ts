import { createPersistedStore } from '#/core/persistedStores/createPersistedStore';
import { StoreName } from '#/core/persistedStores/storeNames';
import { mergeMatchingFields } from '#/core/records/mergeMatchingFields';
import { readStoredMenu } from '#/menu/loading/readMenuFile';
import type { RestaurantMenu } from '#/menu/menuTypes';
import { isDelivery, MODE_TYPE } from '#/orderState/orderTypes';
import type { ModeType } from '#/orderState/orderTypes';

type Menus = {
  collectRestaurantMenu: RestaurantMenu | null;
  deliveryRestaurantMenu: RestaurantMenu | null;
};

type MenuStoreState = Menus & {
  setCollectRestaurantMenu: (menu: RestaurantMenu | null) => void;
  setDeliveryRestaurantMenu: (menu: RestaurantMenu | null) => void;
  reset: () => void;
};

const noMenus: Menus = { collectRestaurantMenu: null, deliveryRestaurantMenu: null };

function restore(stored: unknown, initial: MenuStoreState): MenuStoreState {
  const state = mergeMatchingFields(stored, initial);
  const { collectRestaurantMenu: toCollect, deliveryRestaurantMenu: toDeliver } = state;
  return {
    ...state,
    collectRestaurantMenu: toCollect && readStoredMenu(toCollect),
    deliveryRestaurantMenu: toDeliver && readStoredMenu(toDeliver),
  };
}

/** The last menu of each order mode, there without a network after a restart. */
export const useMenuStore = createPersistedStore<MenuStoreState>(
  StoreName.Menu,
  (set) => ({
    ...noMenus,
    setCollectRestaurantMenu: (collectRestaurantMenu) => set({ collectRestaurantMenu }),
    setDeliveryRestaurantMenu: (deliveryRestaurantMenu) => set({ deliveryRestaurantMenu }),
    reset: () => set(noMenus),
  }),
  { merge: restore },
);

/** The stored menu of an order mode; also a selector's core for `useMenuStore`. */
export function getMenuOfMode(menus: Menus, modeType: ModeType | undefined): RestaurantMenu | null {
  if (modeType === MODE_TYPE.COLLECT) return menus.collectRestaurantMenu;
  if (isDelivery(modeType)) return menus.deliveryRestaurantMenu;
  return null;
}

export function setMenuOfMode(modeType: ModeType, menu: RestaurantMenu | null): void {
  const { setCollectRestaurantMenu, setDeliveryRestaurantMenu } = useMenuStore.getState();
  if (isDelivery(modeType)) setDeliveryRestaurantMenu(menu);
  else setCollectRestaurantMenu(menu);
}
