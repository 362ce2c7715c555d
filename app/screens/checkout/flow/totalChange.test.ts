import { findTotalChange } from '#/screens/checkout/flow/totalChange';
import type { Bill } from '#/screens/checkout/flow/totalChange';

const bill: Bill = {
  order: '2 burgers',
  total: '£13.99',
  prices: { burgers: 6 },
  deliveryFee: 2.99,
  savings: 1,
};

test.each<[string, Partial<Bill>, string | undefined]>([
  ['a dearer menu', { prices: { burgers: 7 } }, 'menu'],
  [
    'a dearer menu with a discount by percentage',
    { prices: { burgers: 7 }, savings: 1.17 },
    'menu',
  ],
  ['another delivery fee', { deliveryFee: 3.99 }, 'delivery'],
  ['a smaller discount', { savings: 0.5 }, 'discount'],
  ['a discount that has ended', { savings: 0 }, 'discount'],
  ['a dearer menu without the discount', { prices: { burgers: 7 }, savings: 0 }, 'other'],
  ['another service fee', {}, 'other'],
  ['a discount that has begun', { savings: 2 }, undefined],
  ['a donation', { order: '2 burgers, 1 donation' }, undefined],
  ['dining in, and a dearer menu', { order: 'dine in', prices: { burgers: 7 } }, 'menu'],
  ['dining in, and a discount that has ended', { order: 'dine in', savings: 0 }, 'discount'],
  [
    'food that left with its promotion',
    { order: 'fries', prices: { fries: 2 }, savings: 0 },
    undefined,
  ],
])('%s', (_, changes, reason) => {
  const now = { ...bill, total: '£15.99', ...changes };
  expect(findTotalChange(bill, now)?.reason).toBe(reason);
  expect(findTotalChange(bill, { ...now, total: bill.total })).toBeUndefined();
});
