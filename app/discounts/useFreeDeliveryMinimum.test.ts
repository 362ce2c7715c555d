import type { DiscountRule } from '#/discounts/discountTypes';
import { useFreeDeliveryMinimum } from '#/discounts/useFreeDeliveryMinimum';

import { renderWithBasket } from '../../jest/renderWithBasket';
import { createDiscountRules } from '../../sandbox/data/discounts';

test.each([
  ['half of the fee', 50, undefined],
  ['all of it', 100, '£20.00'],
])('delivery is only free when a promotion takes off %s', (_, value, minimum) => {
  const discountRules = createDiscountRules().map((rule) => ({ ...rule, value })) as DiscountRule[];
  const { result } = renderWithBasket(useFreeDeliveryMinimum, { discounts: { discountRules } });
  expect(result.current).toBe(minimum);
});
