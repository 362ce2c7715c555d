import type { BasketItemConfig } from '#/menu/product/BasketItemConfig';
import { listOptions } from '#/menu/product/modifierGroups';
import {
  getChangedModifiers,
  getComponentTexts,
  getModifierText,
} from '#/menu/product/modifierText';

/** The components of a meal with their modifiers, or the modifiers of a single product. */
export function describeLine({ components, modifiers: { options } }: BasketItemConfig): string[] {
  const parts = getComponentTexts(Object.values(components), options);
  return parts.length > 0 ? parts : [getModifierText(getChangedModifiers(listOptions(options)))];
}
