import type {
  BasketConfig,
  BasketInitialisationState,
  BasketMenuItem,
  BasketPromotion,
  BasketState,
  DiscountResult,
  KeyedBasketItem,
} from '#/basket/basketTypes';
import { putAddOn, removeParent, replaceInLine } from '#/basket/lines/addOnLines';
import { changeLines, findLine, isFood, putLine } from '#/basket/lines/basketLines';
import type { DiscountInstance, DiscountRule } from '#/discounts/discountTypes';
import type { BasketItemConfig } from '#/menu/product/BasketItemConfig';
import type { ServiceType } from '#/orderState/orderTypes';

export const BasketActions = {
  ADD_TO_BASKET: 'vexa/checkout/ADD_TO_BASKET',
  CLEAR_BASKET_VALIDATION_ERRORS: 'vexa/checkout/CLEAR_BASKET_VALIDATIONS',
  REMOVE_FROM_BASKET: 'vexa/checkout/REMOVE_FROM_BASKET',
  UPDATE_ITEM_IN_BASKET: 'vexa/checkout/UPDATE_ITEM_IN_BASKET',
  UPDATE_BASKET: 'vexa/checkout/UPDATE_BASKET',
  RESET_BASKET: 'vexa/checkout/RESET_BASKET',
  SET_BASKET_CONFIG: 'vexa/checkout/SET_BASKET_CONFIG',
  SET_BASKET_VALIDATION_ERRORS: 'vexa/checkout/SET_BASKET_VALIDATIONS',
  SET_SERVICE_TYPE: 'vexa/checkout/SET_SERVICE_TYPE',
  SET_INITALISATION_STATE: 'vexa/checkout/SET_INITALISATION_STATE',
  ADD_DISCOUNT_TO_BASKET: 'vexa/checkout/ADD_DISCOUNT_TO_BASKET',
  CLEAR_BASKET_DISCOUNTS: 'vexa/checkout/CLEAR_BASKET_DISCOUNTS',
  REMOVE_DISCOUNT_FROM_BASKET: 'vexa/checkout/REMOVE_DISCOUNT_FROM_BASKET',
  SET_ACTIVE_PROMOTION: 'vexa/checkout/SET_ACTIVE_PROMOTION',
  SET_BASKET_PROMOTIONS: 'vexa/checkout/SET_BASKET_PROMOTIONS',
  SET_REFUSED_PROMOTIONS: 'vexa/checkout/SET_REFUSED_PROMOTIONS',
} as const;

const initialState: BasketState = {
  items: new Map(),
  config: {
    minDeliveryAmount: 0,
    maxDeliveryAmount: 0,
    minCollectAmount: 0,
    maxCollectAmount: 0,
    deliveryThershold: 0,
    deliveryFeeLow: {},
    deliveryFeeHigh: {},
    deliveryFreeThreshold: null,
    bagTaxPosItemIds: [],
    foundationPosItemId: -1,
    maxQuantity: 0,
    currency: '',
  },
  initialisationState: 'uninitialised',
  discounts: [],
  validationErrors: [],
  promotions: [],
  refusedPromotions: [],
};

const addToBasket = (item: BasketMenuItem, config: BasketItemConfig) =>
  ({
    type: BasketActions.ADD_TO_BASKET,
    item,
    config,
    // Made here, since a reducer has to answer the same each time.
    basketItemKey: Math.random().toString(36).slice(2),
  }) as const;

const clearBasketValidationErrors = () =>
  ({ type: BasketActions.CLEAR_BASKET_VALIDATION_ERRORS }) as const;

/** Takes a line out, and its add-ons with it; bag and donation go with the last food. */
const removeFromBasket = (basketItemKey: string) =>
  ({ type: BasketActions.REMOVE_FROM_BASKET, basketItemKey }) as const;

const updateItemInBasket = (itemKey: string, item: BasketMenuItem, config: BasketItemConfig) =>
  ({ type: BasketActions.UPDATE_ITEM_IN_BASKET, itemKey, item, config }) as const;

/** Replaces lines that are in the basket; adds and removes none. */
const updateBasket = (updatedBasketItems: KeyedBasketItem[]) =>
  ({ type: BasketActions.UPDATE_BASKET, updatedBasketItems }) as const;

const resetBasket = () => ({ type: BasketActions.RESET_BASKET }) as const;

const setBasketConfig = (config: BasketConfig) =>
  ({ type: BasketActions.SET_BASKET_CONFIG, config }) as const;

const setBasketValidationErrors = (validationErrors: DiscountResult[]) =>
  ({ type: BasketActions.SET_BASKET_VALIDATION_ERRORS, validationErrors }) as const;

const setServiceType = (serviceType: ServiceType | undefined) =>
  ({ type: BasketActions.SET_SERVICE_TYPE, serviceType }) as const;

const setBasketInitialisationState = (initialisationState: BasketInitialisationState) =>
  ({ type: BasketActions.SET_INITALISATION_STATE, initialisationState }) as const;

const addDiscountToBasket = (discount: DiscountInstance) =>
  ({ type: BasketActions.ADD_DISCOUNT_TO_BASKET, discount }) as const;

const clearBasketDiscounts = () => ({ type: BasketActions.CLEAR_BASKET_DISCOUNTS }) as const;

const removeDiscountFromBasket = (discount: DiscountInstance) =>
  ({ type: BasketActions.REMOVE_DISCOUNT_FROM_BASKET, discount }) as const;

const setActivePromotion = (activePromotion: DiscountRule | undefined) =>
  ({ type: BasketActions.SET_ACTIVE_PROMOTION, activePromotion }) as const;

const setBasketPromotions = (promotions: BasketPromotion[]) =>
  ({ type: BasketActions.SET_BASKET_PROMOTIONS, promotions }) as const;

const setRefusedPromotions = (refusedPromotions: DiscountResult[]) =>
  ({ type: BasketActions.SET_REFUSED_PROMOTIONS, refusedPromotions }) as const;

export type BasketAction = ReturnType<
  | typeof addToBasket
  | typeof clearBasketValidationErrors
  | typeof removeFromBasket
  | typeof updateItemInBasket
  | typeof updateBasket
  | typeof resetBasket
  | typeof setBasketConfig
  | typeof setBasketValidationErrors
  | typeof setServiceType
  | typeof setBasketInitialisationState
  | typeof addDiscountToBasket
  | typeof clearBasketDiscounts
  | typeof removeDiscountFromBasket
  | typeof setActivePromotion
  | typeof setBasketPromotions
  | typeof setRefusedPromotions
>;

function Basket(state: BasketState = initialState, action: BasketAction): BasketState {
  switch (action.type) {
    case BasketActions.ADD_TO_BASKET: {
      const { item, config, basketItemKey } = action;
      const put = config.isAddOn ? putAddOn : putLine;
      return {
        ...state,
        items: put(state.items, basketItemKey, { item, config }),
        initialisationState:
          state.initialisationState === 'uninitialised'
            ? 'initialising'
            : state.initialisationState,
      };
    }
    case BasketActions.REMOVE_FROM_BASKET: {
      const { basketItemKey } = action;
      if (!findLine(state.items, basketItemKey)) return state;
      const items = changeLines(state.items, (line, key) =>
        key === basketItemKey ? undefined : removeParent(line, basketItemKey),
      );
      const food = changeLines(items, (line) => (isFood(line, state.config) ? line : undefined));
      return { ...state, items: food.size > 0 ? items : food };
    }
    case BasketActions.UPDATE_ITEM_IN_BASKET: {
      const { itemKey, item, config } = action;
      const line = state.items.get(item.posItemId)?.get(itemKey);
      if (!line) return state;
      return { ...state, items: putLine(state.items, itemKey, replaceInLine(line, item, config)) };
    }
    case BasketActions.UPDATE_BASKET: {
      const updated = new Map(action.updatedBasketItems.map((line) => [line.basketItemKey, line]));
      return { ...state, items: changeLines(state.items, (line, key) => updated.get(key) ?? line) };
    }
    case BasketActions.RESET_BASKET: {
      // Discounts go as well, or the next member would inherit them.
      const { config, serviceType, activePromotion } = state;
      return { ...initialState, config, serviceType, activePromotion };
    }
    case BasketActions.SET_BASKET_CONFIG:
      return { ...state, config: action.config };
    case BasketActions.SET_BASKET_VALIDATION_ERRORS:
      return { ...state, validationErrors: action.validationErrors };
    case BasketActions.CLEAR_BASKET_VALIDATION_ERRORS:
      return { ...state, validationErrors: [] };
    case BasketActions.SET_SERVICE_TYPE:
      return { ...state, serviceType: action.serviceType };
    case BasketActions.SET_INITALISATION_STATE:
      return { ...state, initialisationState: action.initialisationState };
    case BasketActions.ADD_DISCOUNT_TO_BASKET:
      return { ...state, discounts: putDiscount(state.discounts, action.discount) };
    case BasketActions.REMOVE_DISCOUNT_FROM_BASKET: {
      // The service returns a deactivated discount as another record.
      const { discountType, discountId } = action.discount;
      const discounts = state.discounts.filter(
        (held) => held.discountType !== discountType || held.discountId !== discountId,
      );
      return { ...state, discounts };
    }
    case BasketActions.CLEAR_BASKET_DISCOUNTS:
      return { ...state, discounts: [] };
    case BasketActions.SET_ACTIVE_PROMOTION:
      return { ...state, activePromotion: action.activePromotion };
    case BasketActions.SET_BASKET_PROMOTIONS:
      return { ...state, promotions: action.promotions };
    case BasketActions.SET_REFUSED_PROMOTIONS:
      return { ...state, refusedPromotions: action.refusedPromotions };
    default:
      return state;
  }
}

/** Adds a discount, in the place of one of its type: the first of the list prices the basket. */
function putDiscount(discounts: DiscountInstance[], discount: DiscountInstance) {
  const isOfType = ({ discountType }: DiscountInstance) => discountType === discount.discountType;
  return discounts.some(isOfType)
    ? discounts.map((held) => (isOfType(held) ? discount : held))
    : [...discounts, discount];
}

/** The basket's part of the global store: its reducer and actions; `basketSelectors` read it. */
export const basketSlice = {
  reducer: Basket,
  initialState,
  addToBasket,
  clearBasketValidationErrors,
  removeFromBasket,
  updateItemInBasket,
  updateBasket,
  resetBasket,
  setBasketConfig,
  setBasketValidationErrors,
  setServiceType,
  setBasketInitialisationState,
  addDiscountToBasket,
  clearBasketDiscounts,
  removeDiscountFromBasket,
  setActivePromotion,
  setBasketPromotions,
  setRefusedPromotions,
};
