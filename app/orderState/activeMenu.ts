import { store } from '#/core/globalStore/store';
import { isMenuOf } from '#/menu/loading/loadMenu';
import type { MenuFileCategory, MenuId, MenuProduct } from '#/menu/menuTypes';
import { getMenuOfMode, useMenuStore } from '#/orderState/bothMenus/menuStore';
import { useOrderModeAndServiceTypeStore } from '#/orderState/bothMenus/orderModeStore';
import { getActiveMenuCategories } from '#/orderState/oneMenu/menuSlice';
import type { MenuState } from '#/orderState/oneMenu/menuSlice';
import type { ModeType } from '#/orderState/orderTypes';
import { savesMenuState } from '#/orderState/savesMenuState';

/** A till item's product; its "Meal" where it is sold both ways. */
export function getProductByPosItemId(
  items: MenuProduct[] | null | undefined,
  posItemId: MenuId | null | undefined,
): MenuProduct | null {
  if (!items || posItemId == null) return null;
  const found = items.filter((item) => String(item.posItemId) === String(posItemId));
  return found.find(({ type }) => type === 'Meal') ?? found[0] ?? null;
}

export const getProductByPosItemIdSelector = (
  state: { Menu: MenuState },
  posItemId: MenuId | null | undefined,
) => getProductByPosItemId(state.Menu.menu.items, posItemId);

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
  return savesMenuState() ? getStoredMenu()?.items : getMenu();
}

/** Whether the menu that is on sale now is a restaurant's for an order mode. */
export function isMenuOnSale(refid: string, modeType: ModeType): boolean {
  const menu = savesMenuState() ? getStoredMenu() : store.getState().Menu.menu;
  return menu !== null && isMenuOf(menu, refid, modeType);
}

/** The categories of the menu that is on sale now. */
export function getActiveMenuCategoriesAdapter(state: {
  Menu: MenuState;
}): MenuFileCategory[] | undefined {
  return savesMenuState() ? getStoredMenu()?.categories : getActiveMenuCategories(state);
}

export type ProductsByKey = ReadonlyMap<string, MenuProduct>;

function indexByKey(products: MenuProduct[]): ProductsByKey {
  const index = new Map<string, MenuProduct>();
  for (const product of products) {
    if (!index.has(product.objectKey)) index.set(product.objectKey, product);
  }
  return index;
}

/** One index for each menu: a meal looks up dozens of products. */
const indexes = new WeakMap<MenuProduct[], ProductsByKey>();

/** The products of a menu by object key, by default of the one that is on sale; absent without any. */
export function getProductsByKey(
  products: MenuProduct[] | undefined = getActiveMenuItemsAdapter(),
): ProductsByKey | undefined {
  if (!products) return undefined;

  const index = indexes.get(products) ?? indexByKey(products);
  indexes.set(products, index);
  return index;
}
