import type { ShippingDiscount } from '#/basket/totals/deliveryFees';
import { roundMoney } from '#/core/market/roundMoney';
import type { DiscountRule } from '#/discounts/discountTypes';
import { useDiscountRules } from '#/discounts/matchDiscountRules';

/** What the active delivery promotion takes off a delivery fee. */
export function useShippingDiscounts() {
  const { matchDiscountRules } = useDiscountRules();
  return {
    calculateShippingDiscount: (basketTotal: number, deliveryFee: number) =>
      getShippingDiscount(
        matchDiscountRules({ discountType: 'SHIPPING' }),
        basketTotal,
        deliveryFee,
      ),
  };
}

/** The only known kind of rule is a percentage for baskets above a total. */
function getShippingDiscount(
  rule: DiscountRule | undefined,
  basketTotal: number,
  deliveryFee: number,
): ShippingDiscount | undefined {
  const condition = rule?.conditions?.find(({ type }) => type === 'TOTAL');
  if (!rule?.posItemId || typeof rule.value !== 'number' || typeof condition?.value !== 'number') {
    return undefined;
  }
  const applies =
    rule.discountMode === 'PERCENTAGE' &&
    condition.operator === 'GREATER_THAN' &&
    roundMoney(basketTotal) > roundMoney(condition.value);
  return applies
    ? { value: (deliveryFee * rule.value) / 100, posItemId: rule.posItemId }
    : undefined;
}
