import { store } from '#/core/globalStore/store';
import type { RootState } from '#/core/globalStore/store';
import { fetchMenu, isMenuOf } from '#/menu/loading/loadMenu';
import type { MenuFileCategory, MenuId, MenuProduct } from '#/menu/menuTypes';
import { getProductByPosItemId, getProductsByKey } from '#/menu/productLookup';
import { getMenuOfMode, useMenuStore } from '#/orderState/bothMenus/menuStore';
import { useOrderModeAndServiceTypeStore } from '#/orderState/bothMenus/orderModeStore';
import { keepsBothMenus } from '#/orderState/keepsBothMenus';
import { menuSlice } from '#/orderState/oneMenu/menuSlice';
import type { MenuState } from '#/orderState/oneMenu/menuSlice';
import { MODE_TYPE } from '#/orderState/orderTypes';
import type { ModeType } from '#/orderState/orderTypes';

/** The products of the one menu in the global store. */
export const getMenu = () => store.getState().Menu.menu.items;

function getStoredMenu() {
  return getMenuOfMode(
    useMenuStore.getState(),
    useOrderModeAndServiceTypeStore.getState().modeType,
  );
}

/** The products that are on sale now, the same list while the menu is the same. */
export function getActiveMenuItemsAdapter(): MenuProduct[] | undefined {
  return keepsBothMenus() ? getStoredMenu()?.items : getMenu();
}

/** The product with an object key on the menu that is on sale now. */
export const getActiveProductByKey = (objectKey: string) =>
  getProductsByKey(getActiveMenuItemsAdapter())?.get(objectKey);

/** The product with a `posItemId` on the menu that is on sale now. */
export function getProductByPosItemIdAdapter(
  state: RootState,
  posItemId: MenuId | null | undefined,
): MenuProduct | null {
  return keepsBothMenus()
    ? getProductByPosItemId(getActiveMenuItemsAdapter(), posItemId)
    : menuSlice.getProductByPosItemIdSelector(state, posItemId);
}

/** Whether the menu that is on sale now is a restaurant's for an order mode. */
export function isActiveMenu(refid: string, modeType: ModeType): boolean {
  const menu = keepsBothMenus() ? getStoredMenu() : store.getState().Menu.menu;
  return menu !== null && isMenuOf(menu, refid, modeType);
}

/** What a restaurant sells for collection, if its menu is on the phone. */
export function findProductsToCollect(refid: string): MenuProduct[] | undefined {
  const menus = [useMenuStore.getState().collectRestaurantMenu, store.getState().Menu.menu];
  return menus.find((menu) => menu && isMenuOf(menu, refid, MODE_TYPE.COLLECT))?.items;
}

/** The categories of the menu that is on sale now. */
export function getActiveMenuCategoriesAdapter(state: {
  Menu: MenuState;
}): MenuFileCategory[] | undefined {
  return keepsBothMenus() ? getStoredMenu()?.categories : menuSlice.getActiveMenuCategories(state);
}

/** A restaurant's products for collection, also while the active order mode is delivery. */
export async function loadProductsToCollect(refid: string): Promise<MenuProduct[]> {
  if (keepsBothMenus()) return useMenuStore.getState().collectRestaurantMenu?.items ?? [];
  return (await fetchMenu(MODE_TYPE.COLLECT, refid, true)).items;
}
