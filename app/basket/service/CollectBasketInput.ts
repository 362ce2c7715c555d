import type { BasketPromotion } from '#/basket/basketTypes';
import type { OrderLineItem } from '#/basket/lines/orderLines';
import type { DrsFeeLine } from '#/basket/totals/depositFees';
import type { DiscountInstance } from '#/discounts/discountTypes';
import type { ServiceType } from '#/orderState/orderTypes';

/** A member's discount as a line of the order: the till takes the money off, so its price is 0. */
export type DiscountLine = Omit<OrderLineItem, 'posItemId' | 'level' | 'categoryId' | 'addons'> & {
  posItemId?: string | null;
};

/** A discount or promotion that the order claims. */
type DiscountReference = {
  /** Id of the rule. */
  id: string;
  /** Number on the member's card; the rule's id once more for a promotion. */
  discountId: string;
};

/** A collect order as the basket service and the ordering API take it. */
export type CollectBasketInput = {
  /** Of the restaurant. */
  refid: string;
  customer: {
    firstName: string;
    lastName: string;
    phone: string;
    email: string;
    externalUserId: string;
    notes: string;
  };
  /** Amounts with two decimals. */
  payment: {
    /** After promotions, before deposits and the member's discount. */
    subTotal: string;
    total: string;
    method: 'Card' | 'ApplePay' | 'GooglePay';
    /** What the member's discount takes off. */
    discountedPrice: string;
  };
  modeType: 'ClickAndCollect';
  serviceType?: ServiceType;
  items: (OrderLineItem | DrsFeeLine | DiscountLine)[];
  origin: 'App';
  originVersion: string;
  originDeviceId?: string;
  originOS: string;
  discounts: DiscountReference[];
};

/** What the order claims: the member's discounts, then the promotions that apply. */
export function getDiscountReferences(
  discounts: DiscountInstance[],
  promotions: BasketPromotion[],
): DiscountReference[] {
  return [
    ...discounts.map(({ discountDetails, discountType, discountId }) => ({
      // A discount that was just added comes without its rule's id, which equals its type.
      id: discountDetails?.id ?? discountType,
      discountId,
    })),
    ...promotions
      .filter(({ isApplied }) => isApplied)
      .map(({ promotion: { id } }) => ({ id, discountId: id })),
  ];
}
