import type { KeyedBasketItem, BasketMenuItem } from '#/basket/basketTypes';
import { applyPromotions } from '#/discounts/applyPromotions';
import type { DiscountCondition, DiscountRule } from '#/discounts/discountTypes';
import { mockDiscountInstance } from '#/discounts/mockDiscountInstance';

import { basketLine } from '../../jest/basketLine';

const MAIN = 10000;
const KIDS = 20001;

type Line = {
  listPrice?: number;
  price?: number;
  quantity?: number;
} & Partial<BasketMenuItem>;

/** A line whose key is its product's id. */
function line(
  posItemId: number,
  permutedCategoryId: number,
  { listPrice = 3.49, price = listPrice, quantity = 1, ...changes }: Line = {},
): KeyedBasketItem {
  const entry = basketLine(posItemId, listPrice, quantity, { permutedCategoryId, ...changes });
  return { ...entry, config: { ...entry.config, price }, basketItemKey: String(posItemId) };
}

const rule = (changes: Partial<DiscountRule> = {}) =>
  mockDiscountInstance.mock_generateDiscountRule({
    name: 'Kids eat for less',
    value: 1.99,
    ...changes,
  });

/** The rule with more conditions behind the one that has its categories. */
const ruleWith = (...conditions: DiscountCondition[]) =>
  rule({ conditions: [...(rule().conditions ?? []), ...conditions] });

const staff = mockDiscountInstance.mock_generateDiscountInstance({
  discountType: 'STAFF',
  discountDetails: { name: 'Staff Discount', value: 25 },
});

function discountsOf(lines: KeyedBasketItem[], usageLimitPerTransaction = 1) {
  const { basketItems } = applyPromotions([rule({ usageLimitPerTransaction })], lines, []);
  return basketItems.map(({ promotionMeta }) => promotionMeta?.discountedQuantity);
}

test('brings one unit down to the price of the rule and leaves the other at its own', () => {
  const lines = [line(1, MAIN), line(2, KIDS, { quantity: 2 })];
  const { basketItems, promotions } = applyPromotions([rule()], lines, []);
  expect(basketItems[0].promotionMeta).toBeUndefined();
  expect(basketItems[1].promotionMeta).toMatchObject({
    discountedQuantity: 1,
    discountedPrice: 5.48,
    discountedItemPrice: expect.closeTo(1.99),
  });
  expect(promotions).toMatchObject([{ isApplied: true, errors: [] }]);
});

test('added modifiers keep their price', () => {
  const lines = [line(1, MAIN), line(2, KIDS, { price: 4.09 })];
  const [, kids] = applyPromotions([rule()], lines, []).basketItems;
  expect(kids.promotionMeta).toMatchObject({
    discountedPrice: 2.59,
    discountedItemPrice: expect.closeTo(2.59),
  });
});

test.each([
  ['up to the limit, in the order of the basket', 5, 3, [2, 2, 2], [2, 1, undefined]],
  ['no more than there are units that qualify', 1, 4, [2, 2], [1, undefined]],
])('discounts %s', (_, mains, limit, kids, discounted) => {
  const kidsLines = kids.map((quantity, index) => line(2 + index, KIDS, { quantity }));
  const lines = [line(1, MAIN, { quantity: mains }), ...kidsLines];
  expect(discountsOf(lines, limit)).toEqual([undefined, ...discounted]);
});

test.each([
  ['a free reward', { listPrice: 0, isReward: true }],
  ['a product below the price of the rule', { listPrice: 1.5 }],
  ['a product without a list price', { getDefaultListPrice: () => false as const }],
])('%s gets no dearer and uses up no discount', (_, cheap) => {
  expect(discountsOf([line(1, MAIN), line(2, KIDS, cheap), line(3, KIDS)])).toEqual([
    undefined,
    undefined,
    1,
  ]);
});

test('orders discounted units under the product that the rule names for them', () => {
  const [condition] = rule().conditions ?? [];
  const itemReplacements = [{ fullPriceItemId: '2', discountItemId: '902' }];
  const replacing = rule({ conditions: [{ ...condition, itemReplacements }] });
  const [, kids] = applyPromotions([replacing], [line(1, MAIN), line(2, KIDS)], []).basketItems;
  expect(kids.promotionMeta?.substitutePosItemId).toBe('902');
});

test.each([
  [
    'an excluded product',
    { type: 'PRODUCT_IDS', operator: 'NOT_IN', list: ['1'] },
    'The Kids eat for less promotion can’t be applied because you have Product 1 in your basket',
  ],
  [
    "a member's discount",
    { type: 'DISCOUNT_TYPES', operator: 'NOT_IN', discountTypes: ['STAFF'] },
    'The Kids eat for less promotion can’t be combined with Staff Discount',
  ],
] satisfies [string, DiscountCondition, string][])('%s blocks the rule', (_, condition, error) => {
  const applied = applyPromotions([rule()], [line(1, MAIN), line(2, KIDS)], []).basketItems;
  const blocked = applyPromotions([ruleWith(condition)], applied, [staff]);
  expect(blocked.promotions).toMatchObject([{ isApplied: false, errors: [error] }]);
  expect(blocked.basketItems.every((item) => !('promotionMeta' in item))).toBe(true);
});

test.each([
  ['no rule', [], KIDS],
  ['nothing to discount', [rule()], MAIN],
  ['a rule without conditions', [rule({ conditions: null })], KIDS],
  ['a rule without a limit', [rule({ usageLimitPerTransaction: null })], KIDS],
  ['a rule of another type', [rule({ discountType: 'SHIPPING' })], KIDS],
])('with %s nothing is discounted, and nothing is told', (_, rules, category) => {
  const discounted = applyPromotions([rule()], [line(1, MAIN), line(2, KIDS)], []).basketItems;
  const lines = [discounted[0], { ...discounted[1], ...line(3, category) }];
  const { basketItems, promotions } = applyPromotions(rules, lines, []);
  expect(basketItems.map((item) => 'promotionMeta' in item)).toEqual([false, false]);
  expect(promotions).toEqual([]);
});
