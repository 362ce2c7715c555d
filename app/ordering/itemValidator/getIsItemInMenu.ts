import type { MenuId } from '#/menu/menuTypes';
import { getActiveMenuItemsAdapter, getProductByPosItemId } from '#/orderState/activeMenu';

/** Whether the menu of the moment has a till item; without a menu it has none. */
export function getIsItemInMenu(posItemId: MenuId): boolean {
  return getProductByPosItemId(getActiveMenuItemsAdapter(), posItemId) !== null;
}
