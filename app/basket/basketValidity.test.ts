import { resetBasketToDefault, setActivePromotion } from '#/basket/basketOperations';
import { basketSlice } from '#/basket/basketSlice';
import { getBasketMessage, getBasketValidity, isBasketValid } from '#/basket/basketValidity';
import type { BasketPhase } from '#/basket/basketValidity';
import { store } from '#/core/globalStore/store';
import { setOrderType } from '#/orderState/oneMenu/orderType';
import { restaurantsSlice } from '#/orderState/oneMenu/restaurantsSlice';
import type { ModeType, ServiceType } from '#/orderState/orderTypes';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';

import { addProduct, sell } from '../../jest/addProduct';
import { buildMenu } from '../../sandbox/data/menu/buildMenu';

const BURGER = 1001;

const limits = {
  minCollectAmount: 0.3,
  maxCollectAmount: 300,
  minDeliveryAmount: 10,
  maxDeliveryAmount: 250,
  currency: '£',
};

/** Hands over takeaways on Wednesdays, and nothing else. */
const restaurant = {
  refid: 'R101',
  status: 'available',
  countryCode: 'GB',
  hours: [{ type: 'Collect', wednesday: { open: 1100, close: 2300 } }],
} as RestaurantRecord;

const getErrorTypes = (phase: BasketPhase) =>
  getBasketValidity(phase).errors.map(({ type }) => type);

beforeEach(() => {
  const wednesdayNoon = new Date('2026-03-04T12:00:00Z');
  jest.useFakeTimers({ now: wednesdayNoon });
  resetBasketToDefault();
  setActivePromotion(undefined);
  sell(buildMenu('ClickAndCollect').items);
  store.dispatch(basketSlice.setBasketConfig({ ...basketSlice.initialState.config, ...limits }));
  store.dispatch(restaurantsSlice.setActiveRestaurant(restaurant));
  setOrderType('ClickAndCollect', 'TakeAway');
});

afterEach(() => jest.useRealTimers());

const offer = { isOffer: true };
const reward = { isReward: true };
const gone = { isInvalid: true };
const mealForTwo = {
  isOffer: true,
  validations: [{ type: 'minSpend', value: '15', message: 'MINIMUM_REWARD_VALUE' }],
};

test.each<[string, [quantity: number, price: number, item: object][], string[]]>([
  [
    'an offer and a reward',
    [
      [1, 5, offer],
      [1, 0, reward],
      [1, 5, {}],
    ],
    [],
  ],
  ['an offer twice', [[2, 5, offer]], ['TOO_MANY_OFFERS']],
  [
    'two rewards',
    [
      [1, 5, reward],
      [1, 5, reward],
    ],
    ['TOO_MANY_REWARDS'],
  ],
  [
    'two products that have gone',
    [
      [1, 5, gone],
      [1, 5, gone],
    ],
    ['INVALID_ITEMS'],
  ],
  ['less than the minimum', [[1, 0.29, {}]], ['MINIMUM_COLLECT_VALUE']],
  ['more than the maximum', [[31, 10, {}]], ['MAXIMUM_COLLECT_VALUE']],
  ['an offer below its least spend', [[1, 12.5, mealForTwo]], ['MINIMUM_REWARD_VALUE']],
  [
    'an offer that what has gone does not help',
    [
      [1, 12.5, mealForTwo],
      [1, 5, gone],
    ],
    ['INVALID_ITEMS', 'MINIMUM_REWARD_VALUE'],
  ],
  // 14.999999999999998 as binary numbers add up.
  [
    'an offer at its least spend',
    [
      [1, 5, mealForTwo],
      [3, 3.3, {}],
      [2, 0.05, {}],
    ],
    [],
  ],
])('%s', (_, lines, errors) => {
  for (const [quantity, price, item] of lines) {
    addProduct(BURGER, quantity, { item, config: { price } });
  }
  expect(getErrorTypes('basket')).toEqual(errors);
  expect(isBasketValid('basket')).toBe(errors.length === 0);
});

test('an offer names its least spend', () => {
  addProduct(BURGER, 1, { item: mealForTwo });
  expect(getBasketValidity('basket').errors.map(getBasketMessage)).toEqual([
    expect.stringContaining('£15.00'),
  ]);
});

test('an empty basket is invalid without a message', () => {
  expect(getBasketValidity('basket')).toEqual({
    valid: false,
    errors: [],
    warnings: [],
    messages: [],
  });
});

test.each<[string, ServiceType | undefined, string[]]>([
  ['a service type that is open', 'TakeAway', []],
  ['a service type that is closed', 'Drivethru', ['SERVICE_TYPE_CLOSED']],
  ['no service type', undefined, ['MISSING_SERVICE_TYPE']],
])('checkout and payment with %s', (_, serviceType, errors) => {
  setOrderType('ClickAndCollect', serviceType);
  addProduct(BURGER);
  expect(getErrorTypes('basket')).toEqual([]);
  expect(getErrorTypes('checkout')).toEqual(errors);
  expect(getErrorTypes('payment')).toEqual(errors);
});

test("a screen's own check counts as well", () => {
  addProduct(BURGER);
  expect(isBasketValid('basket', [() => ({ valid: true })])).toBe(true);
  expect(getBasketValidity('basket', [() => ({ valid: false })])).toMatchObject({
    valid: false,
    errors: [],
  });
});

test.each<[ModeType | undefined, string, string]>([
  ['ClickAndCollect', '£0.30', '£300.00'],
  ['Delivery', '£10.00', '£250.00'],
  // Before any choice, the limits of a delivery hold.
  [undefined, '£10.00', '£250.00'],
])('messages name the limits that hold for the mode %s', (modeType, min, max) => {
  setOrderType(modeType);
  expect(getBasketMessage({ type: 'MINIMUM_COLLECT_VALUE' })).toContain(` ${min}. `);
  expect(getBasketMessage({ type: 'MAXIMUM_COLLECT_VALUE' })).toContain(` ${max}. `);
});
