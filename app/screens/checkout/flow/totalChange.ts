/** What an order costs and what that goes by, as the customer has seen it. */
export type Bill = {
  /** Everything that the customer decides: other lines, or another way of handing them over. */
  order: string;
  /** Ready to show. */
  total: string;
  /** Of one unit of each food, by the key of its line. */
  prices: Partial<Record<string, number>>;
  /** Before any discount; none for what is collected. */
  deliveryFee?: number;
  savings: number;
};

export type TotalChange = { total: string; reason: 'menu' | 'delivery' | 'discount' | 'other' };

/**
 * Why an order costs something else now; nothing if the customer saves more or has changed the order.
 * Food at another price and a discount that has ended are told all the same.
 */
export function findTotalChange(before: Bill, now: Bill): TotalChange | undefined {
  if (now.total === before.total) return undefined;
  const { total } = now;
  const isOrderNew = now.order !== before.order;
  const food = Object.keys(before.prices);
  const staying = food.filter((line) => now.prices[line] !== undefined);

  const isMenuNew = staying.some((line) => now.prices[line] !== before.prices[line]);
  const isFeeNew = !isOrderNew && now.deliveryFee !== before.deliveryFee;
  // Savings by percentage follow the prices, and a promotion may leave with its food.
  const isDiscountOver = before.savings > 0 && now.savings === 0 && staying.length === food.length;
  if ([isMenuNew, isFeeNew, isDiscountOver].filter(Boolean).length > 1) {
    return { total, reason: 'other' };
  }
  if (isMenuNew) return { total, reason: 'menu' };
  if (isFeeNew) return { total, reason: 'delivery' };
  if (isDiscountOver) return { total, reason: 'discount' };
  if (isOrderNew || now.savings > before.savings) return undefined;
  return { total, reason: now.savings < before.savings ? 'discount' : 'other' };
}
