import { removeItemFromBasket } from '#/basket/basketOperations';
import type { BasketDisplayLine } from '#/basket/useBasket';
import { speak } from '#/core/platform/screen/speak';
import { localizeString } from '#/core/texts/localizeString';

/** Takes a line out of the basket, also for those who don't see it go. */
export function removeLine({ basketItemKey, name }: BasketDisplayLine) {
  removeItemFromBasket(basketItemKey);
  speak(localizeString('accessibility.removed', { name }));
}
