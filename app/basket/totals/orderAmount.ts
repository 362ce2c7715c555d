import type { CollectBasketInput } from '#/basket/service/CollectBasketInput';
import { roundMoney } from '#/core/market/roundMoney';

type Charges = {
  deposits: number;
  /** What the member's discount takes off; a delivery has none. */
  discountTotal?: number;
  deliveryFees?: number;
};

/**
 * What the customer pays, to the penny: the one sum behind what is shown and what is charged, equal
 * to that of the order's lines. `subTotal` is the basket after its promotions.
 */
export function getOrderAmount(
  { subTotal }: { subTotal: number },
  { deposits, discountTotal = 0, deliveryFees = 0 }: Charges,
): number {
  return roundMoney(subTotal + deposits + deliveryFees - discountTotal);
}

/** The amounts of a collect order as its request has them. */
export function getPaymentAmounts(
  totals: { subTotal: number },
  charges: { deposits: number; discountTotal: number },
): Omit<CollectBasketInput['payment'], 'method'> {
  return {
    subTotal: roundMoney(totals.subTotal).toFixed(2),
    total: getOrderAmount(totals, charges).toFixed(2),
    discountedPrice: charges.discountTotal.toFixed(2),
  };
}
