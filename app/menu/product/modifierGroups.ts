import type { MenuFileModifier, MenuFileModifierGroup, MenuProduct } from '#/menu/menuTypes';
import type { ModifierGroups, ModifierOptions } from '#/menu/product/BasketItemConfig';
import { ModifierOption } from '#/menu/product/ModifierOption';

/** The menu says what has sold out; without one, nothing has. */
export function buildModifierGroups(
  modifierGroups: MenuFileModifierGroup[] = [],
  menu?: MenuProduct[],
): ModifierGroups {
  const groups: ModifierGroups['groups'] = new Map();
  const options: ModifierOptions = new Map();
  for (const group of modifierGroups) {
    const key = group.modifierGroupObjectKey ?? group.objectKey;
    const { modifiers, componentGroupKey } = group;
    const listed = Array.isArray(modifiers) ? modifiers : [];
    const sold = listed.filter((modifier) => !hasSoldOut(modifier, menu));
    if (listed.length > 0 && sold.length === 0) continue;

    groups.set(key, { ...group, modifierGroupObjectKey: key });
    options.set(
      key,
      new Map(
        sold.map((each) => [each.modifierObjectKey, new ModifierOption(each, componentGroupKey)]),
      ),
    );
  }
  return { groups, options };
}

/** Whether there is none left to add. What a product comes with can be taken off it all the same. */
function hasSoldOut({ posItemId, quantity }: MenuFileModifier, menu?: MenuProduct[]): boolean {
  const ingredients = menu && quantity <= 0 ? getListedIngredients(menu) : undefined;
  return ingredients !== undefined && !ingredients.has(String(posItemId));
}

const ingredientsOfMenus = new WeakMap<MenuProduct[], ReadonlySet<string> | undefined>();

/** The till ids of a menu's products, if ingredients are among them: not every menu lists those. */
function getListedIngredients(menu: MenuProduct[]): ReadonlySet<string> | undefined {
  if (!ingredientsOfMenus.has(menu)) {
    const ids = new Set(menu.map(({ posItemId }) => String(posItemId)));
    const listsIngredients = menu
      .flatMap(({ modifierGroups }) => modifierGroups ?? [])
      .some(
        ({ modifiers }) =>
          Array.isArray(modifiers) && modifiers.some(({ posItemId }) => ids.has(String(posItemId))),
      );
    ingredientsOfMenus.set(menu, listsIngredients ? ids : undefined);
  }
  return ingredientsOfMenus.get(menu);
}

/** Lenient on purpose: food that is wrongly taken for invalid can't be bought. */
export function modifiersAreValid(modifierGroups: MenuFileModifierGroup[]): { valid: boolean } {
  const valid = modifierGroups.every(
    // Groups that came from a meal's parts were judged with the products that they belong to.
    ({ componentGroupKey, modifiers }) => componentGroupKey || Array.isArray(modifiers),
  );
  return { valid };
}

/** Whether some group asks for more than the product comes with. */
export function hasMandatoryModifiers(modifierGroups: MenuFileModifierGroup[]): boolean {
  return modifierGroups.some(({ modifiers, minQuantity = 0 }) => {
    if (minQuantity <= 0) return false;
    const included = Array.isArray(modifiers)
      ? modifiers.filter(({ quantity }) => quantity > 0)
      : [];
    return minQuantity > included.length;
  });
}

/** The options of all groups, in their order. */
export function listOptions(options: ModifierOptions): ModifierOption[] {
  return [...options.values()].flatMap((group) => [...group.values()]);
}

/** The options under a group's own key, else those of all groups that a part of a meal brought along. */
export function getOptionsUnderKey(options: ModifierOptions, key: string): ModifierOption[] {
  const group = options.get(key);
  if (group) return [...group.values()];
  return listOptions(options).filter(({ componentGroupKey }) => componentGroupKey === key);
}
