import type { MenuFileModifier, MenuProduct } from '#/menu/menuTypes';

/** The till ids of each menu's products; absent for a menu that doesn't list ingredients as products. */
const idsOfMenus = new WeakMap<MenuProduct[], ReadonlySet<string> | undefined>();

function listIds(menu: MenuProduct[]): ReadonlySet<string> | undefined {
  const ids = new Set(menu.map(({ posItemId }) => String(posItemId)));
  const groups = menu.flatMap(({ modifierGroups }) => modifierGroups ?? []);
  const ingredients = groups.flatMap(({ modifiers }) =>
    Array.isArray(modifiers) ? modifiers : [],
  );
  return ingredients.some(({ posItemId }) => ids.has(String(posItemId))) ? ids : undefined;
}

/** Whether a menu has none left to add. What a product comes with can be left out all the same. */
export function hasSoldOut(
  { posItemId, quantity }: MenuFileModifier,
  menu: MenuProduct[],
): boolean {
  if (quantity > 0) return false;
  if (!idsOfMenus.has(menu)) idsOfMenus.set(menu, listIds(menu));
  const ids = idsOfMenus.get(menu);
  return ids !== undefined && !ids.has(String(posItemId));
}
