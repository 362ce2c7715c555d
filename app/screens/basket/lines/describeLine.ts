import type { BasketItemConfig } from '#/menu/product/BasketItemConfig';
import { listOptions } from '#/menu/product/modifierGroups';
import {
  getChangedModifiers,
  getComponentTexts,
  getModifierText,
} from '#/menu/product/modifierText';

/** The parts of a meal with their changes, or the changes to a single product. */
export function describeLine({ components, modifiers: { options } }: BasketItemConfig): string[] {
  const parts = getComponentTexts(Object.values(components), options);
  return parts.length > 0 ? parts : [getModifierText(getChangedModifiers(listOptions(options)))];
}
