import { basketSelectors } from '#/basket/basketSelectors';
import { basketSlice } from '#/basket/basketSlice';
import type {
  KeyedBasketItem,
  BasketMenuItem,
  DiscountResult,
  UnitsByParent,
} from '#/basket/basketTypes';
import { matchLineToMenu } from '#/basket/lines/matchLineToMenu';
import { store } from '#/core/globalStore/store';
import { logInfo } from '#/core/logging/logger';
import { applyPromotions, findFullPriceItemId } from '#/discounts/applyPromotions';
import type { DiscountInstance, DiscountRule } from '#/discounts/discountTypes';
import type { MenuId } from '#/menu/menuTypes';
import type { BasketItemConfig } from '#/menu/product/BasketItemConfig';
import { getProductByPosItemIdAdapter } from '#/orderState/activeMenu';

/** Sets the active promotion, and prices the basket anew if it is another one. */
export function setActivePromotion(rule: DiscountRule | undefined) {
  const { activePromotion, items } = store.getState().Basket;
  if (rule === activePromotion) return;
  store.dispatch(basketSlice.setActivePromotion(rule));
  if (items.size > 0) applyBasketAdjustments();
}

/** The `posItemId` of a product on the menu, also if a promotion orders its units under another. */
export function getItemIdOnMenu(posItemId: MenuId): MenuId {
  const { activePromotion } = store.getState().Basket;
  return (activePromotion && findFullPriceItemId(activePromotion, posItemId)) ?? posItemId;
}

/** Works out anew what the active promotion takes off each line. */
export function applyBasketAdjustments() {
  const state = store.getState();
  const lines = basketSelectors.getBasketItems(state);
  const { activePromotion, discounts, refusedPromotions } = state.Basket;
  const rules = activePromotion ? [activePromotion] : [];
  const { basketItems, promotions } = applyPromotions(rules, lines, discounts, refusedPromotions);
  store.dispatch(basketSlice.updateBasket(basketItems));
  store.dispatch(basketSlice.setBasketPromotions(promotions));
}

/** Ignores promotions that the basket service refused, until the basket is emptied. */
export function refusePromotions(refused: DiscountResult[]) {
  const { refusedPromotions } = store.getState().Basket;
  store.dispatch(basketSlice.setRefusedPromotions([...refusedPromotions, ...refused]));
  applyBasketAdjustments();
}

/** Takes the member's discounts that the basket service refused out of the basket. */
export function removeRefusedDiscounts() {
  const { discounts, validationErrors } = store.getState().Basket;
  const isRefused = ({ discountId }: DiscountInstance) =>
    validationErrors.some((refused) => refused.discountId === discountId);
  for (const discount of discounts.filter(isRefused)) {
    store.dispatch(basketSlice.removeDiscountFromBasket(discount));
  }
  store.dispatch(basketSlice.clearBasketValidationErrors());
  applyBasketAdjustments();
}

/** Grants refused promotions again, as another member may have them. */
export function grantPromotions() {
  store.dispatch(basketSlice.setRefusedPromotions([]));
  applyBasketAdjustments();
}

export function addItemToBasket(item: BasketMenuItem, config: BasketItemConfig) {
  const isComplete = Object.values(config.components).every(({ isValid }) => isValid);
  store.dispatch(
    basketSlice.addToBasket(isComplete ? item : item.copyWith({ isInvalid: true }), config),
  );
  applyBasketAdjustments();
}

/** Gives a line another configuration; `parent` holds an add-on's units for each of its lines. */
export function editBasketItem(
  basketItemKey: string,
  posItemId: MenuId,
  config: BasketItemConfig,
  parent?: UnitsByParent,
) {
  const line = store.getState().Basket.items.get(Number(posItemId))?.get(basketItemKey);
  if (!line) {
    logInfo(`No line of product ${posItemId} to edit in the basket`);
    return;
  }
  const item = parent ? line.item.copyWith({ parent }) : line.item;
  // With another choice, an unavailable line may be available again.
  const edited = item.isInvalid ? judge({ item, config }) : { item, config };
  store.dispatch(basketSlice.updateItemInBasket(basketItemKey, edited.item, edited.config));
  applyBasketAdjustments();
}

export function removeItemFromBasket(basketItemKey: string) {
  store.dispatch(basketSlice.removeFromBasket(basketItemKey));
  applyBasketAdjustments();
}

export function resetBasketToDefault() {
  store.dispatch(basketSlice.resetBasket());
}

/** Takes every line's product and price from the active menu. */
export function refreshBasket() {
  const lines = basketSelectors.getBasketItems(store.getState());
  if (lines.length === 0) return;

  for (const line of lines) {
    const { item, config } = judge(line);
    store.dispatch(basketSlice.updateItemInBasket(line.basketItemKey, item, config));
  }
  applyBasketAdjustments();
}

const judge = (line: Pick<KeyedBasketItem, 'item' | 'config'>) =>
  matchLineToMenu(line, getProductByPosItemIdAdapter(store.getState(), line.item.posItemId));
