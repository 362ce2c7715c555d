import { useDisplayPrice } from '#/core/market/useDisplayPrice';
import { useDiscountRules } from '#/discounts/matchDiscountRules';
import { MODE_TYPE } from '#/orderState/orderTypes';

/** What an order must cost to be delivered for free, ready to show; undefined without a rule. */
export function useFreeDeliveryMinimum(): string | undefined {
  const { matchDiscountRules } = useDiscountRules();
  const displayPrice = useDisplayPrice();
  const rule = matchDiscountRules({ ruleName: 'FREEDELIVERY' }, MODE_TYPE.DELIVERY);
  // Such a promotion may take off only a part of the fee.
  if (rule?.discountMode !== 'PERCENTAGE' || Number(rule.value) < 100) return undefined;
  const minimum = rule.conditions?.find(({ type }) => type === 'TOTAL')?.value;
  return displayPrice(minimum) || undefined;
}
