import type { MenuId } from '#/menu/menuTypes';
import { getProductByPosItemId } from '#/menu/productLookup';
import { getActiveMenuItemsAdapter } from '#/orderState/menuInForce';

/** Whether the menu in force has a product; false without a menu. */
export function getIsItemInMenu(posItemId: MenuId): boolean {
  return getProductByPosItemId(getActiveMenuItemsAdapter(), posItemId) !== null;
}
