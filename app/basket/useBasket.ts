import { useSelector } from 'react-redux';

import {
  addItemToBasket,
  applyBasketAdjustments,
  editBasketItem,
  refreshBasket,
  removeItemFromBasket,
  resetBasketToDefault,
} from '#/basket/basketOperations';
import { flattenBasketMap, basketSelectors } from '#/basket/basketSelectors';
import { basketSlice } from '#/basket/basketSlice';
import type {
  BasketConfig,
  BasketInitialisationState,
  KeyedBasketItem,
} from '#/basket/basketTypes';
import {
  getBasketMessage,
  getBasketValidity,
  isBasketValid,
  VALIDATION_MESSAGES,
} from '#/basket/basketValidity';
import type { BasketPhase, BasketValidator, ValidationMessage } from '#/basket/basketValidity';
import { getLineTotal } from '#/basket/lines/basketLines';
import { useCollectBasket } from '#/basket/service/useCollectBasket';
import { getBasketOfferItemAndKey } from '#/basket/totals/basketTotals';
import { useDrs } from '#/basket/totals/useDrs';
import { useBasketDiscounts } from '#/basket/useBasketDiscounts';
import { store } from '#/core/globalStore/store';
import type { RootState } from '#/core/globalStore/store';
import { roundMoney } from '#/core/market/roundMoney';
import { useDisplayPrice } from '#/core/market/useDisplayPrice';
import { useDisruptiveItems } from '#/menu/useDisruptiveItems';
import { useOrderTypeAdapter } from '#/orderState/activeOrderType';
import { MODE_TYPE } from '#/orderState/orderTypes';

/** A line as screens get it. */
type BasketLine = KeyedBasketItem & { removals: string[]; ingredients: string[] };

/** A line with its product's and its configuration's fields at the top, ready to be drawn. */
export type BasketDisplayLine = ReturnType<
  ReturnType<typeof useBasket>['getItemsForDisplay']
>[number];

const setBasketConfig = (config: BasketConfig) =>
  void store.dispatch(basketSlice.setBasketConfig(config));

const setBasketInitialisationState = (state: BasketInitialisationState) =>
  void store.dispatch(basketSlice.setBasketInitialisationState(state));

function clearBasketDiscounts() {
  store.dispatch(basketSlice.clearBasketDiscounts());
  // A refusal that stayed would keep the next discount from counting.
  store.dispatch(basketSlice.clearBasketValidationErrors());
  applyBasketAdjustments();
}

/** True, or the offer that has to go first: a discount and an offer can't share a basket. */
function isBasketValidForDiscount() {
  const offer = getBasketOfferItemAndKey();
  return offer ? [offer] : true;
}

const getProductId = ({ item }: KeyedBasketItem) => item._source.productId ?? 0;

/** In a hook of its own, so that the list stays the same until a line changes. */
function useBasketLines(): BasketLine[] {
  const items = useSelector(basketSelectors.getBasketItemsForUseBasketHook);
  return flattenBasketMap(items).map((line) => ({ ...line, removals: [], ingredients: [] }));
}

/** The basket for every screen: what it holds, what it costs, and all that changes it. */
export function useBasket() {
  // The answers depend on the time and on several stores, so these functions must not be memoised.
  // Those that change the basket are made elsewhere and stay the same.
  'use no memo';

  const basket = useSelector(({ Basket }: RootState) => Basket);
  const items = useBasketLines();
  const { serviceType, setServiceType, modeType, setModeType, setOrderType } =
    useOrderTypeAdapter();
  const { getDrsTotalForBasketItem } = useDrs();
  const { isItemDisruptive, getDVItemStatusForOrdering, getDVMaxQuantity } = useDisruptiveItems();
  const displayPrice = useDisplayPrice();

  function toDisplayLine(line: BasketLine) {
    const productId = getProductId(line);
    return {
      ...line,
      ...line.item,
      ...line.config,
      drs: { total: getDrsTotalForBasketItem(line) },
      disruptiveConfig: {
        isItemDisruptive: isItemDisruptive(productId),
        ...getDVItemStatusForOrdering(productId),
      },
      /** Of the whole line. */
      price: displayPrice(getLineTotal(line)),
      maxQuantity: getDVMaxQuantity(productId),
    };
  }

  return {
    items,
    basketHasItems: items.length > 0,
    promotionValidationErrors: basket.promotions.flatMap(({ errors }) => errors),
    basketPromotions: basket.promotions,
    basketDiscounts: basket.discounts,
    basketValidationErrors: basket.validationErrors,
    discountTotal: basketSelectors.getDiscountTotal({ Basket: basket }),
    serviceType,
    setServiceType,
    modeType,
    setModeType,

    /** The price of all lines before any discount. */
    getSubTotal: () => roundMoney(basketSelectors.getBasketSubTotal({ Basket: basket })).toFixed(2),
    getItemCount: () => items.reduce((sum, { config }) => sum + config.quantity, 0),
    discountType: basket.discounts.at(0)?.discountType,
    hasDiscounts: () => basket.discounts.length > 0,
    getItemsForDisplay: () => items.map(toDisplayLine),

    addToBasket: addItemToBasket,
    editBasketItem,
    remove: removeItemFromBasket,
    refreshTheBasket: refreshBasket,
    emptyBasket() {
      resetBasketToDefault();
      setOrderType(MODE_TYPE.NOT_SET);
    },
    /** The most of a product that one line may hold. */
    getItemMaxQuantity: getDVMaxQuantity,

    isBasketValid: (phase: BasketPhase, extraValidators?: BasketValidator[]) =>
      isBasketValid(phase, extraValidators),
    getBasketValidity: (phase: BasketPhase, extraValidators?: BasketValidator[]) =>
      getBasketValidity(phase, extraValidators),
    getBasketMessage: (message: ValidationMessage) => getBasketMessage(message),
    /** Whether all disruptive items in the basket can be ordered now. */
    validateDisruptiveBasketItems() {
      const valid = items
        .map(getProductId)
        .every(
          (id) => !isItemDisruptive(id) || getDVItemStatusForOrdering(id).isItemWithinGracePeriod,
        );
      return { valid, errors: valid ? [] : [VALIDATION_MESSAGES.INVALID_ITEMS] };
    },

    ...useBasketDiscounts(),
    clearBasketDiscounts,
    isBasketValidForDiscount: () => isBasketValidForDiscount(),

    ...useCollectBasket(),

    basketInitialisationState: basket.initialisationState,
    setBasketInitialisationState,
    setBasketConfig,
  };
}
