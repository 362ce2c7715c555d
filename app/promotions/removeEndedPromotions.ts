import { removeItemFromBasket } from '#/basket/basketOperations';
import { basketSelectors } from '#/basket/basketSelectors';
import { store } from '#/core/globalStore/store';
import { toServerTime } from '#/core/rest/serverTime';
import type { PromotionItem } from '#/promotions/promotionTypes';

/**
 * Takes the offers and rewards out of the basket that have ended since they were chosen; false without
 * any. Their ends are those of the known promotions, else those from when they were chosen.
 */
export function removeEndedPromotions(known: PromotionItem[]): boolean {
  const now = toServerTime(Date.now());
  const lines = basketSelectors.getBasketItems(store.getState()).filter(({ item: { soldAs } }) => {
    const { expiryDate } = known.find(({ id }) => id === soldAs?.id) ?? soldAs ?? {};
    return expiryDate !== undefined && expiryDate < now;
  });
  for (const { basketItemKey } of lines) removeItemFromBasket(basketItemKey);
  return lines.length > 0;
}
