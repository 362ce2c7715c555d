import type { MenuId } from '#/menu/menuTypes';
import { getProductByPosItemId } from '#/menu/productLookup';
import { getActiveMenuItemsAdapter } from '#/orderState/activeMenu';

/** Whether the active menu has a product; false without a menu. */
export function getIsItemInMenu(posItemId: MenuId): boolean {
  return getProductByPosItemId(getActiveMenuItemsAdapter(), posItemId) !== null;
}
