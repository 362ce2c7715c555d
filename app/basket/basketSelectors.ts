import type {
  KeyedBasketItem,
  BasketItemEntry,
  BasketItems,
  BasketState,
} from '#/basket/basketTypes';
import { getLineTotal, isFood, sumLines } from '#/basket/lines/basketLines';
import { roundMoney } from '#/core/market/roundMoney';
import { getOrderMode } from '#/orderState/activeOrderType';
import type { WithOrder } from '#/orderState/activeOrderType';
import { isDelivery, MODE_TYPE } from '#/orderState/orderTypes';

type WithBasket = { Basket: BasketState };

/** One list for every empty basket, so that readers see no change while it stays empty. */
const noItems: KeyedBasketItem[] = [];

const getBasketInitialisationState = ({ Basket }: WithBasket) => Basket.initialisationState;
const getBasketItemsForUseBasketHook = ({ Basket }: WithBasket) => Basket.items;
const getBasketDiscounts = ({ Basket }: WithBasket) => Basket.discounts;
const getBasketPromotions = ({ Basket }: WithBasket) => Basket.promotions;
const getBasketValidationErrors = ({ Basket }: WithBasket) => Basket.validationErrors;

/** All lines in the order in which they are shown, each with its key. */
export function flattenBasketMap(items: BasketItems): KeyedBasketItem[] {
  return [...items.values()].flatMap((lines) =>
    [...lines].map(([basketItemKey, line]) => ({ ...line, basketItemKey })),
  );
}

/** All lines; a new list on every call, save for an empty basket. */
function getBasketItems({ Basket }: WithBasket): KeyedBasketItem[] {
  return Basket.items.size > 0 ? flattenBasketMap(Basket.items) : noItems;
}

/** The sums of the basket, not rounded; promotions count only where asked for. */
function calculateBasketSubTotal({ Basket }: WithBasket, withPromotions = false) {
  const total = sumLines(Basket.items, getLineTotal);
  const totalItemLevelDiscount = withPromotions ? sumLines(Basket.items, getPromotionSaving) : 0;
  return { total, totalItemLevelDiscount, subTotal: total - totalItemLevelDiscount };
}

function getPromotionSaving(line: BasketItemEntry): number {
  return line.promotionMeta ? getLineTotal(line) - line.promotionMeta.discountedPrice : 0;
}

/** The price of all lines before any discount. */
const getBasketSubTotal = (state: WithBasket) => calculateBasketSubTotal(state).total;

/** The sums with promotions, as a new record on every call. */
const getBasketTotals = (state: WithBasket) => calculateBasketSubTotal(state, true);

/** What the member's discount takes off. Bags and donations are never discounted. */
function getDiscountTotal(state: WithBasket): number {
  const { items, config, discounts, validationErrors } = state.Basket;
  const percentage = discounts[0]?.discountDetails?.value;
  if (typeof percentage !== 'number' || validationErrors.length > 0) return 0;

  const base = sumLines(items, (line) => (isFood(line, config) ? getLineTotal(line) : 0));
  // Two steps differ from one: 0.4446 becomes 0.445 and then 0.45.
  const discount = roundMoney(roundMoney(base * (percentage / 100), 3));
  // The discount is worked out on full prices; a promotion may leave less than that to pay.
  return Math.min(discount, roundMoney(getBasketTotals(state).subTotal));
}

type WithOrderMode = WithBasket & WithOrder;

/** The least and the most that an order of the current mode may cost; a most of 0 means any. */
function getBasketLimits(state: WithOrderMode) {
  const { config } = state.Basket;
  return getOrderMode(state) === MODE_TYPE.COLLECT
    ? { min: config.minCollectAmount, max: config.maxCollectAmount }
    : { min: config.minDeliveryAmount, max: config.maxDeliveryAmount };
}

/** Tells of each limit whether the basket keeps to it. */
function isSubTotalValidDetail(state: WithOrderMode) {
  const { min, max } = getBasketLimits(state);
  // A delivery is paid without the member's discount.
  const discount = isDelivery(getOrderMode(state)) ? 0 : getDiscountTotal(state);
  const value = roundMoney(getBasketSubTotal(state) - discount);
  return { min: value >= roundMoney(min), max: max === 0 || value <= roundMoney(max) };
}

/** All that is read from the basket of the global store. */
export const basketSelectors = {
  getBasketInitialisationState,
  getBasketItemsForUseBasketHook,
  getBasketDiscounts,
  getBasketPromotions,
  getBasketValidationErrors,
  getBasketItems,
  calculateBasketSubTotal,
  getBasketSubTotal,
  getBasketTotals,
  getDiscountTotal,
  getOrderMode,
  getBasketLimits,
  isSubTotalValidDetail,
};
