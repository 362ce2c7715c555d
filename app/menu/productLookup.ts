import type { MenuId, MenuProduct } from '#/menu/menuTypes';

/** A till item's product; its "Meal" where it is sold both ways. */
export function getProductByPosItemId(
  items: MenuProduct[] | null | undefined,
  posItemId: MenuId | null | undefined,
): MenuProduct | null {
  if (!items || posItemId == null) return null;
  const found = items.filter((item) => String(item.posItemId) === String(posItemId));
  return found.find(({ type }) => type === 'Meal') ?? found[0] ?? null;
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

/** The products of a menu by object key; absent without a menu. */
export function getProductsByKey(products: MenuProduct[] | undefined): ProductsByKey | undefined {
  if (!products) return undefined;

  const index = indexes.get(products) ?? indexByKey(products);
  indexes.set(products, index);
  return index;
}
