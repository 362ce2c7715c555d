import type { MenuId, MenuProduct } from '#/menu/menuTypes';
import { getProductByPosItemId } from '#/menu/productLookup';
import { useActiveMenuItems } from '#/orderState/activeMenuHooks';

type Product = {
  product: MenuProduct | null;
  /** Null while there is no such product, since its menu may still be on its way. */
  isProductInMenu: true | null;
};

/** The product with this `posItemId` on the active menu. */
export function useProduct(posItemId: MenuId | null | undefined): Product {
  const product = getProductByPosItemId(useActiveMenuItems(), posItemId);
  return { product, isProductInMenu: product ? true : null };
}
