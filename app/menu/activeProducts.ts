import { getActiveMenuItemsAdapter } from '#/menu/activeMenu';
import type { MenuProduct } from '#/menu/menuTypes';

/** Products by object key, one index for each menu: a meal looks up dozens of them. */
const indexes = new WeakMap<MenuProduct[], Map<string, MenuProduct>>();

function indexOf(products: MenuProduct[]): Map<string, MenuProduct> {
  const known = indexes.get(products);
  if (known) return known;

  const index = new Map<string, MenuProduct>();
  for (const product of products) {
    if (!index.has(product.objectKey)) index.set(product.objectKey, product);
  }
  indexes.set(products, index);
  return index;
}

/** The product of the active menu under an object key; false when there is no menu. */
export function findActiveProduct(objectKey: string): MenuProduct | undefined | false {
  const products = getActiveMenuItemsAdapter();
  return products ? indexOf(products).get(objectKey) : false;
}
