import { roundMoney } from '#/core/market/roundMoney';
import type { BasketItemConfig, MenuLevel, ModifierOptions } from '#/menu/product/BasketItemConfig';
import { getDefaultOption } from '#/menu/product/ComponentOption';
import type { ComponentOption } from '#/menu/product/ComponentOption';
import { calculateItemPrice } from '#/menu/product/MenuItem';
import type { MenuItem, ProductLevel } from '#/menu/product/MenuItem';
import type { ModifierOption } from '#/menu/product/ModifierOption';

/**
 * What a customer has chosen about a product. It is never changed in place, as the product and
 * lines of the basket share its options.
 */
export type Customisation = {
  level: MenuLevel;
  quantity: number;
  /** Key of the choice for each component. */
  selectedComponents: Record<string, string>;
  options: ModifierOptions;
};

export function uncustomised(quantity: number): Customisation {
  return { level: 1, quantity, selectedComponents: {}, options: new Map() };
}

/** The product as it comes. */
export function defaultCustomisation(
  product: MenuItem,
  level: MenuLevel,
  quantity: number,
): Customisation {
  const selectedComponents: Record<string, string> = {};
  for (const componentKey of product.getComponentGroups()?.keys() ?? []) {
    const option = product.getDefaultComponentValues(componentKey, level);
    if (option) selectedComponents[componentKey] = option.componentItemObjectKey;
  }
  return { level, quantity, selectedComponents, options: product.modifiers.options };
}

/** The levels in which a meal can be had: with a price, and with a choice for each component. */
export function getSoldLevels({
  levels,
  components,
  isOffer,
  isReward,
}: MenuItem): Map<number, ProductLevel> {
  const choicesByLevel = [...(components?.options.values() ?? [])];
  const isComplete = (level: number) => {
    const sold = choicesByLevel
      .map((byLevel) => byLevel.get(level))
      .filter((choices) => choices !== undefined);
    const hasFood = choicesByLevel.length === 0 || sold.length > 0;
    return hasFood && sold.every((choices) => choices.some(({ isValid }) => isValid));
  };
  return new Map(
    [...levels].filter(
      ([level, { price }]) => (price > 0 || isOffer || isReward) && isComplete(level),
    ),
  );
}

/** The wanted level, else the largest that can be had. */
export function getNearestLevel(product: MenuItem, level: MenuLevel): MenuLevel {
  const levels = getSoldLevels(product);
  return levels.size === 0 || levels.has(level) ? level : (Math.max(...levels.keys()) as MenuLevel);
}

/** The choice for a component: the same one at every level that has it. */
export function getChosenOption(
  product: MenuItem,
  { level: ownLevel, selectedComponents }: Customisation,
  componentKey: string,
  level: number = ownLevel,
): ComponentOption | undefined {
  const choices = product.components?.options.get(componentKey)?.get(level);
  const selected = selectedComponents[componentKey];
  const chosen = choices?.find((choice) => choice.componentItemObjectKey === selected);
  return chosen?.isValid ? chosen : getDefaultOption(choices);
}

/** The choices for all components that are sold at the level. */
export function getChosenOptions(
  product: MenuItem,
  customisation: Customisation,
  level: number = customisation.level,
): Record<string, ComponentOption> {
  const chosen: Record<string, ComponentOption> = {};
  for (const componentKey of product.components?.options.keys() ?? []) {
    const option = getChosenOption(product, customisation, componentKey, level);
    if (option) chosen[componentKey] = option;
  }
  return chosen;
}

/** The key of each choice, by the key of its component. */
export const toSelectedComponents = (
  chosen: Record<string, ComponentOption>,
): Customisation['selectedComponents'] =>
  Object.fromEntries(
    Object.entries(chosen).map(([key, option]) => [key, option.componentItemObjectKey]),
  );

export function getCustomisedPrice(product: MenuItem, customisation: Customisation): number {
  const basePrice = product.getBasePrice(customisation.level);
  // A product without a price isn't sold, whatever its components would cost.
  if (basePrice === undefined && !product.isOffer && !product.isReward) return 0;
  const components = getChosenOptions(product, customisation);
  return Number(calculateItemPrice(basePrice || 0, components, customisation.options));
}

/** The product so customised, as a line of the basket holds it. */
export function toBasketConfig(product: MenuItem, customisation: Customisation): BasketItemConfig {
  const { level, quantity, options } = customisation;
  return {
    price: getCustomisedPrice(product, customisation),
    level,
    components: getChosenOptions(product, customisation),
    modifiers: { ...product.modifiers, options },
    quantity,
  };
}

/** What the large meal costs on top of the regular one. */
export function getExtraPriceForLarge(product: MenuItem, customisation: Customisation): string {
  const [regular, large] = ([1, 2] as const).map((level) =>
    getCustomisedPrice(product, { ...customisation, level }),
  );
  return roundMoney(large - regular).toFixed(2);
}

/** Takes another choice for a component, as it comes; the same choice keeps its changes. */
export function changeComponent(
  product: MenuItem,
  customisation: Customisation,
  componentKey: string,
  choiceKey: string,
): Customisation {
  const { selectedComponents, options } = customisation;
  if (selectedComponents[componentKey] === choiceKey) return customisation;
  return {
    ...customisation,
    selectedComponents: { ...selectedComponents, [componentKey]: choiceKey },
    options: withDefaultsFor(componentKey, options, product),
  };
}

/** Leaves exactly these options of a modifier group in the product. */
export function changeModifiers(
  customisation: Customisation,
  groupKey: string,
  optionKeys: string[],
): Customisation {
  const options = withGroup(customisation.options, groupKey, (option) =>
    option.withQuantity(optionKeys.includes(option.modifierObjectKey) ? 1 : 0),
  );
  return { ...customisation, options };
}

function withGroup(
  options: ModifierOptions,
  groupKey: string,
  change: (option: ModifierOption) => ModifierOption,
): ModifierOptions {
  const group = [...(options.get(groupKey) ?? [])];
  return new Map(options).set(
    groupKey,
    new Map(group.map(([optionKey, option]) => [optionKey, change(option)])),
  );
}

/** Sets all modifiers of a component back to the default, those of its other choices too. */
export function withDefaultsFor(
  componentKey: string,
  options: ModifierOptions,
  { modifiers }: MenuItem,
): ModifierOptions {
  const result = new Map(options);
  for (const [groupKey, group] of options) {
    const [option] = group.values();
    if (option?.componentGroupKey !== componentKey) continue;
    const defaults = modifiers.options.get(groupKey);
    if (defaults) result.set(groupKey, defaults);
    else result.delete(groupKey);
  }
  return result;
}

/** Tills differ in their ids, and orders may know an ingredient by its name alone. */
export const isSameIngredient = (one: ModifierOption, other: ModifierOption) =>
  String(one.posItemId) === String(other.posItemId) || one.name === other.name;

/** The same changes made to another group, ingredient by ingredient. */
export function withChanges(
  changes: ModifierOption[],
  options: ModifierOptions,
  groupKey: string | undefined,
): ModifierOptions {
  if (groupKey === undefined || changes.length === 0) return options;
  return withGroup(options, groupKey, (option) => {
    const change = changes.find((each) => isSameIngredient(each, option));
    return change ? option.withQuantity(change.quantity.current) : option;
  });
}
