import { basketSelectors } from '#/basket/basketSelectors';
import { basketSlice } from '#/basket/basketSlice';
import type { BasketItemEntry, BasketState } from '#/basket/basketTypes';
import { useFeaturesStore } from '#/core/config/features/featuresStore';
import type { DiscountInstance } from '#/discounts/discountTypes';
import { useOrderModeAndServiceTypeStore } from '#/orderState/bothMenus/orderModeStore';
import type { ModeType } from '#/orderState/orderTypes';

import { basketLine } from '../../jest/basketLine';

const BAG = 9001;
const DONATION = 9500;

const config = {
  ...basketSlice.initialState.config,
  minCollectAmount: 0.3,
  maxCollectAmount: 15,
  minDeliveryAmount: 10,
  maxDeliveryAmount: 0,
  bagTaxPosItemIds: [BAG],
  foundationPosItemId: DONATION,
};

const basketOf = (lines: BasketItemEntry[], rest: Partial<BasketState> = {}) => ({
  Basket: {
    ...basketSlice.initialState,
    config,
    items: new Map(lines.map((line) => [line.item.posItemId, new Map([['key', line]])])),
    ...rest,
  },
});

const percentOff = (value: number): DiscountInstance => ({
  discountType: 'STAFF',
  discountId: 'A',
  discountDetails: { name: '', value },
});

const bagAndDonations = [basketLine(BAG, 0.05), basketLine(DONATION, 1, 2)];

test.each([
  [
    'not of bags and donations',
    [basketLine(1501, 5.99, 2), basketLine(1201, 1.89), ...bagAndDonations],
    25,
    3.47,
  ],
  ['nothing of those alone', bagAndDonations, 25, 0],
  ['half a penny up', [basketLine(1, 4.15)], 10, 0.42],
  ['half a penny up, where binary numbers fall short', [basketLine(1, 1.15)], 10, 0.12],
  ['in two steps', [basketLine(1, 4.446)], 10, 0.45],
  ['nothing of an empty basket', [], 10, 0],
])('a member discount takes off %s', (_, lines, percentage, discount) => {
  expect(
    basketSelectors.getDiscountTotal(basketOf(lines, { discounts: [percentOff(percentage)] })),
  ).toBe(discount);
});

test.each<[string, Partial<BasketState>, number]>([
  ['only the first discount counts', { discounts: [percentOff(10), percentOff(50)] }, 1],
  [
    'a discount without its rule takes nothing off',
    { discounts: [{ ...percentOff(10), discountDetails: undefined }] },
    0,
  ],
  [
    'refused discounts take nothing off',
    { discounts: [percentOff(10)], validationErrors: [{ discountId: 'A', translationKey: '' }] },
    0,
  ],
])('%s', (_, rest, discount) => {
  expect(basketSelectors.getDiscountTotal(basketOf([basketLine(1, 10)], rest))).toBe(discount);
});

test('a promotion is a saving of its own, and leaves the base of the member discount', () => {
  const promotionMeta = { discountedPrice: 1, discountedQuantity: 1, discountedItemPrice: 1 };
  const free = { discountedPrice: 0, discountedQuantity: 1, discountedItemPrice: 0 };
  const state = basketOf(
    [
      basketLine(1501, 5.99),
      { ...basketLine(2001, 3.49), promotionMeta },
      { ...basketLine(2090, 0), promotionMeta: free },
    ],
    { discounts: [percentOff(10)] },
  );
  const { total, totalItemLevelDiscount, subTotal } = basketSelectors.getBasketTotals(state);
  expect(total).toBeCloseTo(9.48, 10);
  expect(totalItemLevelDiscount).toBeCloseTo(2.49, 10);
  expect(subTotal).toBeCloseTo(6.99, 10);
  expect(basketSelectors.getDiscountTotal(state)).toBe(0.95);
});

test('a member discount takes off no more than a promotion leaves', () => {
  const promotionMeta = { discountedPrice: 0.5, discountedQuantity: 1, discountedItemPrice: 0.5 };
  const lines = [{ ...basketLine(1, 10), promotionMeta }];
  expect(basketSelectors.getDiscountTotal(basketOf(lines, { discounts: [percentOff(25)] }))).toBe(
    0.5,
  );
});

// 9.999999999999998 and 15.000000000000002 as binary numbers add up.
const exactly10 = [basketLine(1, 3.3, 3), basketLine(2, 0.05, 2)];
const exactly15 = [basketLine(1, 3.29, 3), basketLine(2, 0.05, 3), basketLine(3, 2.49, 2)];

describe('the limits of', () => {
  afterEach(() => useFeaturesStore.getState().reset());

  test.each<[string, ModeType | undefined, BasketItemEntry[], boolean, boolean]>([
    ['a collect order below the least', 'ClickAndCollect', [basketLine(1, 0.29)], false, true],
    ['a collect order of the least', 'ClickAndCollect', [basketLine(1, 0.3)], true, true],
    ['a collect order of the most', 'ClickAndCollect', exactly15, true, true],
    ['a collect order above the most', 'ClickAndCollect', [basketLine(1, 15.01)], true, false],
    ['a delivery below the least', 'Delivery', [basketLine(1, 9.99)], false, true],
    ['a delivery of the least', 'Delivery', exactly10, true, true],
    ['a delivery without a most', 'Delivery', [basketLine(1, 9999)], true, true],
    ['an order of no mode, as a delivery', undefined, [basketLine(1, 9.99)], false, true],
  ])('%s', (_, modeType, lines, min, max) => {
    const state = { ...basketOf(lines), Order: { modeType } };
    expect(basketSelectors.isSubTotalValidDetail(state)).toEqual({ min, max });
  });

  test.each<[string, ModeType, boolean]>([
    ['a collect order after its discount', 'ClickAndCollect', false],
    ['a delivery, which is paid without one', 'Delivery', true],
  ])('%s, in the mode that is kept', (_, mode, min) => {
    useFeaturesStore.getState().setFeatures({ enableMenuStateSaving: 'true' });
    useOrderModeAndServiceTypeStore.getState().setModeType(mode);
    const state = {
      ...basketOf(exactly10, {
        config: { ...config, minCollectAmount: 10 },
        discounts: [percentOff(1)],
      }),
      Order: { modeType: undefined },
    };
    expect(basketSelectors.isSubTotalValidDetail(state)).toEqual({ min, max: true });
  });
});

test('readers of an empty basket see no change', () => {
  expect(basketSelectors.getBasketItems(basketOf([]))).toBe(
    basketSelectors.getBasketItems(basketOf([])),
  );
});
