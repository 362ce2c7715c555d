import type { BasketState } from '#/basket/basketTypes';
import type { ServiceType } from '#/restaurants/orderTypes';

export const initialState: BasketState = {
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
};

export const setServiceType = (serviceType: ServiceType | undefined) =>
  ({ type: 'vexa/checkout/SET_SERVICE_TYPE', serviceType }) as const;

export const resetBasket = () => ({ type: 'vexa/checkout/RESET_BASKET' }) as const;

export type BasketAction = ReturnType<typeof setServiceType | typeof resetBasket>;

export function Basket(state: BasketState = initialState, action: BasketAction): BasketState {
  switch (action.type) {
    case 'vexa/checkout/SET_SERVICE_TYPE':
      return { ...state, serviceType: action.serviceType };
    case 'vexa/checkout/RESET_BASKET':
      return { ...state, items: new Map() };
    default:
      return state;
  }
}
