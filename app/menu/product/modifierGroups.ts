import type { MenuFileModifierGroup } from '#/menu/menuTypes';
import type { ModifierGroups, ModifierOptions } from '#/menu/product/BasketItemConfig';
import { ModifierOption } from '#/menu/product/ModifierOption';

export function buildModifierGroups(modifierGroups: MenuFileModifierGroup[] = []): ModifierGroups {
  const groups: ModifierGroups['groups'] = new Map();
  const options: ModifierOptions = new Map();
  for (const group of modifierGroups) {
    const key = group.modifierGroupObjectKey ?? group.objectKey;
    groups.set(key, { ...group, modifierGroupObjectKey: key });
    options.set(key, buildOptions(group));
  }
  return { groups, options };
}

function buildOptions({ modifiers, componentGroupKey }: MenuFileModifierGroup) {
  const options = new Map<string, ModifierOption>();
  if (!Array.isArray(modifiers)) return options;
  for (const modifier of modifiers) {
    options.set(modifier.modifierObjectKey, new ModifierOption(modifier, componentGroupKey));
  }
  return options;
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
