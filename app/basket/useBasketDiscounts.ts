import { applyBasketAdjustments, removeItemFromBasket } from '#/basket/basketOperations';
import { basketSlice } from '#/basket/basketSlice';
import { getBasketOfferItemAndKey } from '#/basket/totals/basketTotals';
import { events } from '#/core/analytics/events';
import type { EventParams } from '#/core/analytics/EventTracker';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useConfig } from '#/core/config/ConfigProvider';
import { store } from '#/core/globalStore/store';
import { DiscountAvailableInApp, isDiscountEnabled } from '#/discounts/discountNames';
import type { DiscountInstance } from '#/discounts/discountTypes';

/** Puts a member's discounts into the basket and takes them out. */
export function useBasketDiscounts() {
  const config = useConfig();
  const { trackEvent } = useEventTracker();

  /** Applies the discounts that the app supports, in place of an offer; false if there are none. */
  function addBasketDiscounts(
    discounts: DiscountInstance[],
    trackingParams?: EventParams,
  ): boolean {
    const applicable = discounts.filter(
      ({ discountType, discountDetails }) =>
        DiscountAvailableInApp[discountType] &&
        isDiscountEnabled(discountType, config) &&
        // A discount without its rule would be listed, but take nothing off.
        Number(discountDetails?.value) > 0,
    );
    if (applicable.length === 0) return false;

    const offer = getBasketOfferItemAndKey();
    for (const discount of applicable) {
      store.dispatch(basketSlice.addDiscountToBasket(discount));
      trackEvent(events.discountApplied, {
        discount_type: discount.discountType,
        ...trackingParams,
        product_id: offer?.key,
        product_name: offer?.item.item.name,
      });
    }
    // Both work the promotions out anew.
    if (offer) removeItemFromBasket(offer.key);
    else applyBasketAdjustments();
    return true;
  }

  function removeBasketDiscount(discount: DiscountInstance, trackingParams?: EventParams) {
    store.dispatch(basketSlice.removeDiscountFromBasket(discount));
    if (trackingParams) trackEvent(events.removeDiscount, trackingParams);
    store.dispatch(basketSlice.clearBasketValidationErrors());
    applyBasketAdjustments();
  }

  return { addBasketDiscounts, removeBasketDiscount };
}
