import type { BasketItemConfig, ModifierOptions } from '#/menu/product/BasketItemConfig';
import type { ComponentOption } from '#/menu/product/ComponentOption';
import {
  getChosenOptions,
  getNearestLevel,
  isSameIngredient,
  toSelectedComponents,
  withChanges,
} from '#/menu/product/customisation';
import type { Customisation } from '#/menu/product/customisation';
import { getLevelName } from '#/menu/product/MenuItem';
import type { MenuItem } from '#/menu/product/MenuItem';
import { listOptions } from '#/menu/product/modifierGroups';
import type { ModifierOption } from '#/menu/product/ModifierOption';
import { describeChange, getComponentTexts } from '#/menu/product/modifierText';

type Match = {
  customisation: Customisation;
  /** What the product can't be had with, as the customer reads it: "Strawberry Shake", "No Cheddar". */
  lost: string[];
};

/**
 * What somebody has chosen about a product, on that product as a menu has it now. Only what the menu
 * lacks starts anew; whoever asks has to tell of it, since "No Cheddar" may be for an allergy.
 */
export function matchChoices(product: MenuItem, chosen: BasketItemConfig): Match {
  const { quantity, components, modifiers } = chosen;
  const level = getNearestLevel(product, chosen.level);
  const isOtherLevel = level !== chosen.level;
  const lost = isOtherLevel ? [getLevelName(chosen.level)] : [];
  const selectedComponents: Customisation['selectedComponents'] = {};
  let { options } = product.modifiers;

  /** Carries the changes to a product over to the groups that it has now. */
  function carryOver(changes: ModifierOption[], groupKeys: (string | undefined)[]) {
    for (const groupKey of groupKeys) options = withChanges(changes, options, groupKey);
    const changeable = groupKeys.flatMap((key) => [...(options.get(key ?? '')?.values() ?? [])]);
    const isLost = (change: ModifierOption) =>
      !changeable.some((option) => isSameIngredient(option, change));
    lost.push(...changes.filter(isLost).map(describeChange));
  }

  const changes = listOptions(modifiers.options).filter((option) => option.quantityModified());
  for (const part of Object.values(components)) {
    const partKey = part.componentItemGroupObjectKey;
    const offered = listChoices(product, partKey, level, selectedComponents);
    const choice =
      offered.find((each) => isSameProduct(each, part)) ??
      // "Large Fries" are "Fries" in a regular meal.
      (isOtherLevel ? offered.find((each) => isSameChoice(each, part)) : undefined);
    if (choice) {
      selectedComponents[choice.componentItemGroupObjectKey] = choice.componentItemObjectKey;
      const changesOfPart = changes.filter(
        ({ componentGroupKey }) => componentGroupKey === partKey,
      );
      carryOver(changesOfPart, [choice.componentModifiers.modifierGroupObjectKey]);
    } else {
      const name = part.name ?? product.components?.groups.get(partKey) ?? product.name;
      lost.push(...getComponentTexts([{ ...part, name }], modifiers.options));
    }
  }
  carryOver(
    changes.filter((option) => !option.belongsToComponent()),
    listOwnGroups(product.modifiers.options),
  );

  const matched = { level, quantity, selectedComponents, options };
  const all = toSelectedComponents(getChosenOptions(product, matched));
  return { customisation: { ...matched, selectedComponents: all }, lost };
}

const isSameProduct = (one: ComponentOption, other: ComponentOption) =>
  one.singleItemObjectKey === other.singleItemObjectKey || one.posItemId === other.posItemId;

const isSameChoice = (one: ComponentOption, other: ComponentOption) =>
  one.componentItemObjectKey === other.componentItemObjectKey;

/**
 * What can be had for a part of a meal. Where the part goes by another key, as on the menu of another
 * restaurant, that is all for which nothing has been chosen yet.
 */
function listChoices(
  { components }: MenuItem,
  partKey: string,
  level: number,
  selected: Customisation['selectedComponents'],
): ComponentOption[] {
  const parts = components?.options ?? new Map<string, Map<number, ComponentOption[]>>();
  const keys = parts.has(partKey)
    ? [partKey]
    : [...parts.keys()].filter((key) => !(key in selected));
  return keys.flatMap((key) => parts.get(key)?.get(level) ?? []).filter(({ isValid }) => isValid);
}

/** The groups of the product itself, not of its parts. */
const listOwnGroups = (options: ModifierOptions) =>
  [...options].flatMap(([groupKey, group]) =>
    [...group.values()].some((option) => option.belongsToComponent()) ? [] : groupKey,
  );
