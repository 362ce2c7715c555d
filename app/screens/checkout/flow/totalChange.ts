/** What an order costs and what that goes by, as the customer has seen it. */
export type Bill = {
  /** Everything that the customer decides: other lines, or another way of handing them over. */
  order: string;
  /** Ready to show, like `subTotal`. */
  total: string;
  /** The price of all products before any discount. */
  subTotal: string;
  /** Before any discount; none for what is collected. */
  deliveryFee?: number;
  savings: number;
};

export type TotalChange = { total: string; reason: 'menu' | 'delivery' | 'discount' | 'other' };

/** Why an order costs something else now; nothing if the customer has changed it, or saves more. */
export function findTotalChange(before: Bill, now: Bill): TotalChange | undefined {
  if (now.order !== before.order || now.total === before.total) return undefined;
  const { total } = now;
  const isMenuNew = now.subTotal !== before.subTotal;
  const isFeeNew = now.deliveryFee !== before.deliveryFee;
  // Savings by percentage follow the prices.
  const isDiscountOver = before.savings > 0 && now.savings === 0;
  if ([isMenuNew, isFeeNew, isDiscountOver].filter(Boolean).length > 1) {
    return { total, reason: 'other' };
  }
  if (isMenuNew) return { total, reason: 'menu' };
  if (isFeeNew) return { total, reason: 'delivery' };
  if (now.savings < before.savings) return { total, reason: 'discount' };
  return now.savings > before.savings ? undefined : { total, reason: 'other' };
}
