import type { MenuFileModifier, MenuFileModifierGroup, MenuProduct } from '#/menu/menuTypes';
import type { ModifierGroups, ModifierOptions } from '#/menu/product/BasketItemConfig';
import { ModifierOption } from '#/menu/product/ModifierOption';
import { hasSoldOut } from '#/menu/product/soldOutModifiers';

/** Leaves out modifiers that could be added, but have sold out on the menu. */
export function buildModifierGroups(
  modifierGroups: MenuFileModifierGroup[] = [],
  menu?: MenuProduct[],
): ModifierGroups {
  const groups: ModifierGroups['groups'] = new Map();
  const options: ModifierOptions = new Map();
  for (const group of modifierGroups) {
    const listed = Array.isArray(group.modifiers) ? group.modifiers : [];
    const sold = menu ? listed.filter((modifier) => !hasSoldOut(modifier, menu)) : listed;
    if (listed.length > 0 && sold.length === 0) continue;

    const key = group.modifierGroupObjectKey ?? group.objectKey;
    groups.set(key, { ...group, modifierGroupObjectKey: key });
    options.set(key, buildOptions(sold, group.componentGroupKey));
  }
  return { groups, options };
}

const buildOptions = (modifiers: MenuFileModifier[], componentGroupKey?: string) =>
  new Map(
    modifiers.map((each) => [each.modifierObjectKey, new ModifierOption(each, componentGroupKey)]),
  );

/** Lenient on purpose: food that is wrongly taken for invalid can't be bought. */
export function modifiersAreValid(modifierGroups: MenuFileModifierGroup[]): { valid: boolean } {
  const valid = modifierGroups.every(
    // Groups of a meal's components were checked with the components themselves.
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

/** The options under a group's own key, else those of all groups of the component with that key. */
export function getOptionsUnderKey(options: ModifierOptions, key: string): ModifierOption[] {
  const group = options.get(key);
  if (group) return [...group.values()];
  return listOptions(options).filter(({ componentGroupKey }) => componentGroupKey === key);
}
