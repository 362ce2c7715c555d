import { removeItemFromBasket } from '#/basket/basketOperations';
import type { BasketDisplayLine } from '#/basket/useBasket';
import { announce } from '#/core/platform/screen/announce';
import { localizeString } from '#/core/texts/localizeString';

/** Removes a line from the basket, and tells screen readers. */
export function removeLine({ basketItemKey, name }: BasketDisplayLine) {
  removeItemFromBasket(basketItemKey);
  announce(localizeString('accessibility.removed', { name }));
}
