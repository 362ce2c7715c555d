import { removeItemFromBasket } from '#/basket/basketOperations';
import type { BasketDisplayLine } from '#/basket/useBasket';
import { speak } from '#/core/platform/screen/speak';
import { localizeString } from '#/core/texts/localizeString';

/** Removes a line from the basket, and tells screen readers. */
export function removeLine({ basketItemKey, name }: BasketDisplayLine) {
  removeItemFromBasket(basketItemKey);
  speak(localizeString('accessibility.removed', { name }));
}
