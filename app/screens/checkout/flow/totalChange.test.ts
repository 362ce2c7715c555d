import { findTotalChange } from '#/screens/checkout/flow/totalChange';
import type { Bill } from '#/screens/checkout/flow/totalChange';

const bill: Bill = {
  order: '2 burgers',
  total: '£13.99',
  subTotal: '£12.00',
  deliveryFee: 2.99,
  savings: 1,
};

test.each<[string, Partial<Bill>, string | undefined]>([
  ['a dearer menu', { subTotal: '£14.00' }, 'menu'],
  ['a dearer menu with a discount by percentage', { subTotal: '£14.00', savings: 1.17 }, 'menu'],
  ['another delivery fee', { deliveryFee: 3.99 }, 'delivery'],
  ['a smaller discount', { savings: 0.5 }, 'discount'],
  ['a discount that has ended', { savings: 0 }, 'discount'],
  ['a dearer menu without the discount', { subTotal: '£14.00', savings: 0 }, 'other'],
  ['another service fee', {}, 'other'],
  ['a discount that has begun', { savings: 2 }, undefined],
  ['a donation', { order: '2 burgers, 1 donation' }, undefined],
])('%s', (_, changes, reason) => {
  const now = { ...bill, total: '£15.99', ...changes };
  expect(findTotalChange(bill, now)?.reason).toBe(reason);
  expect(findTotalChange(bill, { ...now, total: bill.total })).toBeUndefined();
});
