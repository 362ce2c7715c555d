import { useContext } from 'react';

import { refusePromotions, removeRefusedDiscounts } from '#/basket/basketOperations';
import { basketSlice } from '#/basket/basketSlice';
import type { DiscountResult } from '#/basket/basketTypes';
import { BasketContext } from '#/basket/service/BasketProvider';
import { getDiscountReferences } from '#/basket/service/CollectBasketInput';
import type { CollectBasketInput } from '#/basket/service/CollectBasketInput';
import { BasketValidationError } from '#/basket/service/OrderError';
import type { PlacedOrder } from '#/basket/service/useBasketService';
import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { linkNames } from '#/core/analytics/vocabularies';
import { useConfig } from '#/core/config/ConfigProvider';
import { store } from '#/core/globalStore/store';
import { localizeString } from '#/core/texts/localizeString';
import { getDiscountTranslationName } from '#/discounts/discountNames';

/** Whether an order of the basket as it is now would still claim a discount. */
function isClaimed({ discountId }: DiscountResult): boolean {
  const { discounts, promotions } = store.getState().Basket;
  return getDiscountReferences(discounts, promotions).some(
    (claimed) => claimed.discountId === discountId,
  );
}

/** Whether a promotion for everybody is refused, which says nothing about the member's discount. */
function isOfPromotion({ discountId }: DiscountResult): boolean {
  const { promotions } = store.getState().Basket;
  return promotions.some(({ promotion }) => promotion.id === discountId);
}

/** Has the basket checked and ordered; the basket remembers which discounts were refused. */
export function useCollectBasket() {
  const { basketService } = useContext(BasketContext);
  const { enableBasketServiceCollectValidation } = useConfig();
  const { trackEvent } = useEventTracker();

  function takeRefusal(error: unknown) {
    const discount = store.getState().Basket.discounts.at(0);
    trackEvent(events.errorOccurred, {
      link_name: linkNames.checkout,
      error_name:
        discount &&
        localizeString('discountBasket.discountErrorTitle', {
          discountName: getDiscountTranslationName(discount.discountType),
        }),
      error_code: 'discount',
    });
    const errors = error instanceof BasketValidationError ? error.errors : [];
    // The discount may have been removed meanwhile: its refusal would then suppress the next one.
    if (!errors.every(isClaimed)) return;

    const promotions = errors.filter(isOfPromotion);
    if (promotions.length > 0) refusePromotions(promotions);
    else store.dispatch(basketSlice.setBasketValidationErrors(errors));
  }

  /** Never fails: a basket that could not be checked isn't valid, and `onFailure` learns why. */
  async function validateCollectBasket(
    input: CollectBasketInput,
    onFailure?: (error: unknown) => void,
  ): Promise<boolean> {
    if (!enableBasketServiceCollectValidation) return true;
    const { discounts, promotions } = store.getState().Basket;
    const isAtListPrice = discounts.length === 0 && promotions.length === 0;
    try {
      if (!isAtListPrice) await basketService.validateCollectBasket(input);
      store.dispatch(basketSlice.clearBasketValidationErrors());
      return true;
    } catch (error) {
      takeRefusal(error);
      onFailure?.(error);
      return false;
    }
  }

  return {
    isBasketValidating: basketService.isValidating,

    async checkoutCollectBasket(input: CollectBasketInput): Promise<PlacedOrder> {
      try {
        const order = await basketService.checkoutCollectBasket(input);
        store.dispatch(basketSlice.clearBasketValidationErrors());
        return order;
      } catch (error) {
        takeRefusal(error);
        // The customer has left the basket, where a discount can be taken out.
        removeRefusedDiscounts();
        throw error;
      }
    },

    /**
     * Checks the discounts before an order through a service that doesn't say which of them it
     * refuses; fails with a `BasketValidationError`.
     */
    async claimDiscounts(input: CollectBasketInput): Promise<void> {
      let failure: unknown;
      await validateCollectBasket(input, (error) => (failure = error));
      if (!(failure instanceof BasketValidationError)) return;
      removeRefusedDiscounts();
      throw failure;
    },

    validateCollectBasket,
  };
}
