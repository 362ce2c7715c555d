import type { MenuFileModifier, MenuProduct } from '#/menu/menuTypes';

/** The `posItemId`s of each menu's products; undefined if ingredients aren't listed among them. */
const idsOfMenus = new WeakMap<MenuProduct[], ReadonlySet<string> | undefined>();

function listIds(menu: MenuProduct[]): ReadonlySet<string> | undefined {
  const ids = new Set(menu.map(({ posItemId }) => String(posItemId)));
  const groups = menu.flatMap(({ modifierGroups }) => modifierGroups ?? []);
  const ingredients = groups.flatMap(({ modifiers }) =>
    Array.isArray(modifiers) ? modifiers : [],
  );
  return ingredients.some(({ posItemId }) => ids.has(String(posItemId))) ? ids : undefined;
}

/**
 * Whether a modifier that could be added has sold out. One that the product comes with never
 * counts, as it can still be left out.
 */
export function hasSoldOut(
  { posItemId, quantity }: MenuFileModifier,
  menu: MenuProduct[],
): boolean {
  if (quantity > 0) return false;
  if (!idsOfMenus.has(menu)) idsOfMenus.set(menu, listIds(menu));
  const ids = idsOfMenus.get(menu);
  return ids !== undefined && !ids.has(String(posItemId));
}
