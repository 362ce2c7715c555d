import type { DisplayPrice } from '#/core/market/displayPrice';
import type { BasketItemConfig } from '#/menu/product/BasketItemConfig';
import { listOptions } from '#/menu/product/modifierGroups';
import {
  getChangedModifiers,
  getComponentTexts,
  getModifierText,
} from '#/menu/product/modifierText';

/** The components of a meal with their modifiers, or the modifiers of a single product. */
export function describeLine(
  { components, modifiers: { options } }: BasketItemConfig,
  displayPrice: DisplayPrice,
): string[] {
  const texts = getComponentTexts(Object.values(components), options, displayPrice);
  return texts.length > 0
    ? texts
    : [getModifierText(getChangedModifiers(listOptions(options)), displayPrice)];
}
