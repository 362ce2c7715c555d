import { setServerTime } from '#/core/rest/serverTime';
import type { DiscountCondition, DiscountRule } from '#/discounts/discountTypes';
import { matchDiscountRules } from '#/discounts/matchDiscountRules';
import type { RuleContext, RuleQuery } from '#/discounts/matchDiscountRules';
import { mockDiscountInstance } from '#/discounts/mockDiscountInstance';

const HOUR = 60 * 60 * 1000;

const rule = mockDiscountInstance.mock_generateDiscountRule;

const find = (rules: DiscountRule[], query: RuleQuery) => matchDiscountRules(rules, query, {})?.id;

afterEach(() => setServerTime(new Date().toUTCString()));

test('finds rules by id and type, the last of several', () => {
  const rules = [
    rule({ id: 'FIRST' }),
    rule({ id: 'LAST' }),
    rule({ id: 'FREEDELIVERY', name: 'Half price delivery', discountType: 'SHIPPING' }),
  ];
  expect(find(rules, { discountType: 'BUYXGETY' })).toBe('LAST');
  expect(find(rules, { ruleName: 'FREEDELIVERY' })).toBe('FREEDELIVERY');
  expect(find(rules, { ruleName: 'Half price delivery' })).toBeUndefined();
  expect(matchDiscountRules(undefined, {}, {})).toBeUndefined();
});

test('a rule holds between its dates, unless any will do', () => {
  const expired = [rule({ expiryDate: Math.floor(Date.now() / 1000) - 1 })];
  const coming = [rule({ startDate: Math.floor(Date.now() / 1000) + 60 })];
  expect(find(expired, {})).toBeUndefined();
  expect(find(coming, {})).toBeUndefined();
  expect(find(expired, { activeOnly: false })).toBe('KIDSMEAL-TEST');
});

test('a rule in its last hour holds on a phone that is three hours ahead', () => {
  setServerTime(new Date(Date.now() - 3 * HOUR).toUTCString());
  const isFoundUntil = (expiry: number) =>
    find([rule({ startDate: 0, expiryDate: (Date.now() + expiry) / 1000 })], {}) !== undefined;
  expect([-4 * HOUR, -2 * HOUR].map(isFoundUntil)).toEqual([false, true]);
});

const collectOnly: DiscountCondition = { type: 'CHANNEL_TYPES', list: ['ClickAndCollect'] };
const returning: DiscountCondition = { type: 'RETURNING_CUSTOMERS', orderChannels: ['Delivery'] };
const notThere: DiscountCondition = { type: 'RESTAURANT_IDS', operator: 'NOT_IN', list: ['R1'] };
const onlyThere: DiscountCondition = { ...notThere, operator: 'IN' };
const irish: DiscountCondition = { type: 'RESTAURANT_COUNTRIES', operator: 'IN', list: ['IE'] };
const notThat: DiscountCondition = { type: 'PRODUCT_IDS', operator: 'NOT_IN', list: ['1777'] };
const kidsMeal: DiscountCondition = {
  type: 'BUYXGETY',
  categories: { primaryItemCategories: [10], associatedItemCategories: [20] },
};

test.each<[boolean, string, DiscountCondition, RuleQuery, RuleContext]>([
  [true, 'the right way of ordering', collectOnly, {}, { modeType: 'ClickAndCollect' }],
  [false, 'another way of ordering', collectOnly, {}, { modeType: 'Delivery' }],
  [false, 'no way of ordering yet', collectOnly, {}, {}],
  [false, 'no list of ways', { type: 'CHANNEL_TYPES' }, {}, { modeType: 'ClickAndCollect' }],
  [false, 'a guest', { type: 'RETURNING_CUSTOMERS' }, {}, {}],
  [false, 'a new member', returning, {}, { profile: {} }],
  [false, 'a member who never ordered so', returning, {}, history({ Delivery: null, Kiosk: 3 })],
  [true, 'a member who did', returning, {}, history({ Delivery: 1 })],
  [true, 'any past order', { type: 'RETURNING_CUSTOMERS' }, {}, history({ Kiosk: 3 })],
  [false, 'a restaurant left out', notThere, { restaurantId: 'R1' }, {}],
  [true, 'another restaurant', notThere, { restaurantId: 'R2' }, {}],
  [true, 'no restaurant asked for', notThere, {}, {}],
  [true, 'a restaurant taking part', onlyThere, { restaurantId: 'R1' }, {}],
  [false, 'a restaurant not taking part', onlyThere, { restaurantId: 'R2' }, {}],
  [true, 'its country', irish, {}, { countryCode: 'IE' }],
  [false, 'another country', irish, {}, { countryCode: 'GB' }],
  [true, 'no country known', irish, {}, {}],
  [true, 'a product that qualifies', kidsMeal, { categoryId: 10 }, {}],
  [true, 'a product to discount', kidsMeal, { categoryId: 20 }, {}],
  [false, 'another product', kidsMeal, { categoryId: 30 }, {}],
  [false, 'a category as text', kidsMeal, { categoryId: '10' }, {}],
  [false, 'a product left out', notThat, { posItemId: 1777 }, {}],
  [true, 'no product asked for', notThat, {}, {}],
  [true, 'what the basket must hold', { type: 'TOTAL', value: 20 }, {}, {}],
])('%s for %s', (isFound, _, condition, query, context) => {
  const rules = [rule({ conditions: [{ type: 'PRODUCT_IDS' }, condition] })];
  expect(matchDiscountRules(rules, query, context)).toBe(isFound ? rules[0] : undefined);
});

function history(orderChannelHistory: Record<string, unknown>): RuleContext {
  return { profile: { orderChannelHistory } };
}
