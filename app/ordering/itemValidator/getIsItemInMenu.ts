import type { MenuId } from '#/menu/menuTypes';
import { getActiveMenuItemsAdapter, getProductByPosItemId } from '#/orderState/activeMenu';

/** Whether the menu in force has a product; false without a menu. */
export function getIsItemInMenu(posItemId: MenuId): boolean {
  return getProductByPosItemId(getActiveMenuItemsAdapter(), posItemId) !== null;
}
