import { displayPrice } from '#/core/market/displayPrice';
import type { BasketItemConfig, MenuLevel, ModifierOptions } from '#/menu/product/BasketItemConfig';
import type { ComponentOption } from '#/menu/product/ComponentOption';
import {
  getChosenOption,
  getChosenOptions,
  getNearestLevel,
  isSameIngredient,
  toSelectedComponents,
  withChanges,
  withDefaultsFor,
} from '#/menu/product/customisation';
import type { Customisation } from '#/menu/product/customisation';
import { getLevelName } from '#/menu/product/MenuItem';
import type { MenuItem } from '#/menu/product/MenuItem';
import { listOptions } from '#/menu/product/modifierGroups';
import type { ModifierOption } from '#/menu/product/ModifierOption';
import { describeChange, getComponentTexts } from '#/menu/product/modifierText';

export type Match = {
  customisation: Customisation;
  /** The choices that can't be had, as customers read them: "Strawberry Shake", "No Cheddar". */
  lost: string[];
};

/**
 * Carries a customer's choices over to the product as a menu has it now. Choices that the menu
 * lacks fall back to the default; callers must tell the customer, since "No Cheddar" may be for an
 * allergy.
 */
export function matchChoices(product: MenuItem, chosen: BasketItemConfig): Match {
  const { quantity, components, modifiers } = chosen;
  const level = getNearestLevel(product, chosen.level);
  const isOtherLevel = level !== chosen.level;
  const lost = isOtherLevel ? [getLevelName(chosen.level)] : [];
  const selectedComponents: Customisation['selectedComponents'] = {};
  let { options } = product.modifiers;

  function carryOver(changes: ModifierOption[], groupKeys: (string | undefined)[]) {
    for (const groupKey of groupKeys) options = withChanges(changes, options, groupKey);
    lost.push(...listLostChanges(changes, options, groupKeys));
  }

  const changes = listChanges(listOptions(modifiers.options));
  for (const component of Object.values(components)) {
    const componentKey = component.componentItemGroupObjectKey;
    const offered = listChoices(product, componentKey, level, selectedComponents);
    const choice =
      offered.find((each) => isSameProduct(each, component)) ??
      // "Large Fries" are "Fries" in a regular meal.
      (isOtherLevel ? offered.find((each) => isSameChoice(each, component)) : undefined);
    if (choice) {
      selectedComponents[choice.componentItemGroupObjectKey] = choice.componentItemObjectKey;
      const componentChanges = changes.filter(
        ({ componentGroupKey }) => componentGroupKey === componentKey,
      );
      carryOver(componentChanges, [choice.componentModifiers.modifierGroupObjectKey]);
    } else {
      const name = component.name ?? product.components?.groups.get(componentKey) ?? product.name;
      lost.push(...getComponentTexts([{ ...component, name }], modifiers.options, displayPrice));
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

/** Changes the level. A component keeps its changes if the new level has the same choice. */
export function changeLevel(
  product: MenuItem,
  customisation: Customisation,
  level: MenuLevel,
): Match {
  let { options } = customisation;
  const lost: string[] = [];
  const before = getChosenOptions(product, customisation);
  for (const [componentKey, option] of Object.entries(before)) {
    const next = getChosenOption(product, customisation, componentKey, level);
    const groupKey = option.componentModifiers.modifierGroupObjectKey;
    const nextGroupKey = next?.componentModifiers.modifierGroupObjectKey;
    const changes = listChanges(getGroup(options, groupKey));
    const isSame = next !== undefined && isSameChoice(next, option);
    // A default that came with the old level is no loss.
    const isSelected =
      customisation.selectedComponents[componentKey] === option.componentItemObjectKey;
    if (!isSame && (isSelected || changes.length > 0)) {
      lost.push(...getComponentTexts([option], options, displayPrice));
    }
    if (groupKey === nextGroupKey) continue;

    options = withDefaultsFor(componentKey, options, product);
    if (isSame) {
      options = withChanges(changes, options, nextGroupKey);
      lost.push(...listLostChanges(changes, options, [nextGroupKey]));
    }
  }
  return { customisation: { ...customisation, level, options }, lost };
}

/** What remains of the lost choices: some may have been chosen anew since. */
export function listStillLost(
  lost: string[],
  product: MenuItem,
  before: Customisation,
  now: Customisation,
): string[] {
  const chosenAnew = subtract(listChosen(product, now), listChosen(product, before));
  return subtract(lost, chosenAnew);
}

const listChosen = (product: MenuItem, customisation: Customisation) => [
  getLevelName(customisation.level),
  ...Object.values(getChosenOptions(product, customisation)).flatMap(({ name }) => name ?? []),
  ...listChanges(listOptions(customisation.options)).map(describeChange),
];

/** Takes each text away once: "No Cheddar" on one of two burgers says nothing about the other. */
function subtract(texts: string[], others: string[]): string[] {
  const rest = [...others];
  return texts.filter((text) => {
    const index = rest.indexOf(text);
    if (index !== -1) rest.splice(index, 1);
    return index === -1;
  });
}

const getGroup = (options: ModifierOptions, groupKey = '') => [
  ...(options.get(groupKey)?.values() ?? []),
];

const listChanges = (options: ModifierOption[]) =>
  options.filter((option) => option.quantityModified());

/** The changes that none of the groups can take. */
function listLostChanges(
  changes: ModifierOption[],
  options: ModifierOptions,
  groupKeys: (string | undefined)[],
): string[] {
  const changeable = groupKeys.flatMap((key) => getGroup(options, key));
  return changes
    .filter((change) => !changeable.some((option) => isSameIngredient(option, change)))
    .map(describeChange);
}

const isSameProduct = (one: ComponentOption, other: ComponentOption) =>
  one.singleItemObjectKey === other.singleItemObjectKey || one.posItemId === other.posItemId;

const isSameChoice = (one: ComponentOption, other: ComponentOption) =>
  one.componentItemObjectKey === other.componentItemObjectKey;

/**
 * The choices for a component. Where its key is unknown, as on the menu of another restaurant,
 * those for all components without a choice yet.
 */
function listChoices(
  { components }: MenuItem,
  componentKey: string,
  level: number,
  selected: Customisation['selectedComponents'],
): ComponentOption[] {
  const options = components?.options ?? new Map<string, Map<number, ComponentOption[]>>();
  const keys = options.has(componentKey)
    ? [componentKey]
    : [...options.keys()].filter((key) => !(key in selected));
  return keys.flatMap((key) => options.get(key)?.get(level) ?? []).filter(({ isValid }) => isValid);
}

/** The groups of the product itself, not of its components. */
const listOwnGroups = (options: ModifierOptions) =>
  [...options].flatMap(([groupKey, group]) =>
    [...group.values()].some((option) => option.belongsToComponent()) ? [] : groupKey,
  );
