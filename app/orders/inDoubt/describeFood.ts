import { basketSelectors } from '#/basket/basketSelectors';
import type { KeyedBasketItem } from '#/basket/basketTypes';
import { store } from '#/core/globalStore/store';
import { listOptions } from '#/menu/product/modifierGroups';

/** One unit of a line as the kitchen sees it, without its price and its random line key. */
function describeUnit({ item, config }: KeyedBasketItem): string {
  const changes = listOptions(config.modifiers.options)
    .filter((option) => option.quantityModified())
    .map((option) => [option.componentGroupKey, option.posItemId, option.quantity.current].join());
  const components = Object.values(config.components).map(({ posItemId }) => posItemId);
  return [item.type, item.posItemId, config.level, components.sort(), changes.sort()].join('|');
}

/** The food in the basket as a text to compare; bags and donations don't count. */
export function describeFood(): string {
  const state = store.getState();
  const { bagTaxPosItemIds, foundationPosItemId } = state.Basket.config;
  const charges = [...bagTaxPosItemIds, foundationPosItemId];
  const units = new Map<string, number>();
  for (const line of basketSelectors.getBasketItems(state)) {
    if (charges.includes(line.item.posItemId)) continue;
    const unit = describeUnit(line);
    units.set(unit, (units.get(unit) ?? 0) + line.config.quantity);
  }
  return [...units]
    .map(([unit, quantity]) => `${quantity} x ${unit}`)
    .sort()
    .join('\n');
}
