import { act } from '@testing-library/react-native';

import { resetBasketToDefault, setActivePromotion } from '#/basket/basketOperations';
import { basketSelectors } from '#/basket/basketSelectors';
import { basketSlice } from '#/basket/basketSlice';
import { BasketValidationError } from '#/basket/service/OrderError';
import { useBasket } from '#/basket/useBasket';
import { useBasketInitialisation } from '#/basket/useBasketInitialisation';
import { store } from '#/core/globalStore/store';
import { userSlice } from '#/core/member/userSlice';
import type { DiscountCondition } from '#/discounts/discountTypes';
import { mockDiscountInstance } from '#/discounts/mockDiscountInstance';
import { setOrderType } from '#/orderState/oneMenu/orderType';
import { restaurantsSlice } from '#/orderState/oneMenu/restaurantsSlice';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';

import { addProduct, sell } from '../../jest/addProduct';
import { renderWithBasket } from '../../jest/renderWithBasket';
import { buildMenu } from '../../sandbox/data/menu/buildMenu';

const BURGER_MEAL = 1501;
const KIDS_MEAL = 2001;
const BAG = 9001;

const { mock_generateDiscountInstance, mock_generateDiscountRule } = mockDiscountInstance;
const blueLight = mock_generateDiscountInstance();
const staff = mock_generateDiscountInstance({ discountType: 'STAFF', discountId: 'S1' });

const features = {
  enableDiscountsInApp: 'true',
  discounts: { blueLight: 'true', employee: 'true' },
};

const basket = () => store.getState().Basket;
const discountsInBasket = () => basket().discounts.map(({ discountType }) => discountType);
const savings = () => basketSelectors.getBasketTotals(store.getState()).totalItemLevelDiscount;

const choose = (refid: string) =>
  act(
    () => void store.dispatch(restaurantsSlice.setActiveRestaurant({ refid } as RestaurantRecord)),
  );

beforeEach(() => {
  resetBasketToDefault();
  setActivePromotion(undefined);
  setOrderType('ClickAndCollect', 'TakeAway');
  sell(buildMenu('ClickAndCollect').items);
});

test('the basket is held to the limits of the settings as they are', () => {
  const { change } = renderWithBasket(useBasketInitialisation);
  const { config } = basket();
  expect(config.minCollectAmount).toBe(0.3);
  change({ features });
  expect(basket().config).toBe(config);
  change({ settings: { ordering: { minCollectAmount: '2.5' } } });
  expect(basket().config.minCollectAmount).toBe(2.5);
});

test.each([
  ['to eat there', 'ClickAndCollect', 'DineIn', [BURGER_MEAL]],
  ['to be delivered', 'Delivery', undefined, [BURGER_MEAL]],
  ['without an order type yet', undefined, undefined, [BAG, BURGER_MEAL]],
] as const)('a bag only goes with what is taken away: %s', (_, modeType, serviceType, left) => {
  renderWithBasket(useBasketInitialisation);
  act(() => [BAG, BURGER_MEAL].forEach((id) => addProduct(id)));
  act(() => void setOrderType(modeType, serviceType));
  expect([...basket().items.keys()]).toEqual(left);
});

test.each([
  ['one kind of discount', { discounts: { blueLight: 'false', employee: 'true' } }, ['STAFF']],
  ['all discounts', { enableDiscountsInApp: 'false' }, []],
  ['nothing', { other: 'false' }, ['BLUELIGHT', 'STAFF']],
])('switching %s off takes it out of the basket', (_, flags, left) => {
  const { change } = renderWithBasket(useBasketInitialisation, { features });
  act(() => {
    store.dispatch(basketSlice.addDiscountToBasket(blueLight));
    store.dispatch(basketSlice.addDiscountToBasket(staff));
  });
  change({ features: { ...features, ...flags } });
  expect(discountsInBasket()).toEqual(left);
});

test('a session that ends leaves the lines, but no discount for the next member', () => {
  store.dispatch(userSlice.setUser({ externaluserid: 'M1001' }));
  renderWithBasket(useBasketInitialisation, { features });
  act(() => addProduct(BURGER_MEAL));
  act(() => {
    store.dispatch(basketSlice.addDiscountToBasket(staff));
    store.dispatch(
      basketSlice.setBasketValidationErrors([{ discountId: 'S1', translationKey: '' }]),
    );
  });
  act(() => void store.dispatch(userSlice.logout()));
  expect(basket()).toMatchObject({ discounts: [], validationErrors: [] });
  expect(basket().items.size).toBe(1);
});

test.each([
  ['stays for its member', 'M1001', 2],
  ['goes when somebody else signs in', 'M1003', 1],
])('a reward in the basket of an expired session %s', (_, externaluserid, lines) => {
  store.dispatch(userSlice.setUser({ externaluserid: 'M1001' }));
  renderWithBasket(useBasketInitialisation);
  act(() => addProduct(BURGER_MEAL));
  act(() => addProduct(KIDS_MEAL, 1, { item: { isReward: true } }));
  act(() => void store.dispatch(userSlice.logout()));
  act(() => void store.dispatch(userSlice.setUser({ externaluserid })));
  expect(basket().items.size).toBe(lines);
});

test('a new basket waits for discounts that take a second try', () => {
  const { change } = renderWithBasket(useBasketInitialisation, {
    features,
    discounts: { isMissing: true },
  });
  act(() => addProduct(BURGER_MEAL));
  change({ discounts: { discountInstances: [blueLight] } });
  expect(discountsInBasket()).toEqual(['BLUELIGHT']);
});

test.each([
  ['begins with the discounts of the member', {}, ['BLUELIGHT']],
  ['leaves them out beside an offer', { isOffer: true }, []],
])('a new basket %s, once', (_, item, discounts) => {
  const { change } = renderWithBasket(useBasketInitialisation, {
    features,
    discounts: { discountInstances: [blueLight] },
  });
  expect(basket().initialisationState).toBe('uninitialised');
  act(() => addProduct(BURGER_MEAL, 1, { item }));
  expect(basket().initialisationState).toBe('initialised');
  expect(discountsInBasket()).toEqual(discounts);

  change({ discounts: { discountInstances: [staff] } });
  act(() => addProduct(BURGER_MEAL));
  expect(discountsInBasket()).toEqual(discounts);
});

test('a basket that was quicker than the discounts of its member gets them later', () => {
  const { change } = renderWithBasket(useBasketInitialisation, {
    features,
    discounts: { isFetching: true },
  });
  act(() => addProduct(BURGER_MEAL));
  change({ discounts: { discountInstances: [blueLight] } });
  expect(discountsInBasket()).toEqual(['BLUELIGHT']);
});

describe('the promotion', () => {
  const promotion = (...conditions: DiscountCondition[]) =>
    mock_generateDiscountRule({
      conditions: [
        {
          type: 'BUYXGETY',
          categories: { primaryItemCategories: [11], associatedItemCategories: [20] },
        },
        ...conditions,
      ],
    });

  function openWithMeals(discounts: object) {
    const app = renderWithBasket(useBasketInitialisation, { discounts });
    act(() => addProduct(BURGER_MEAL));
    act(() => addProduct(KIDS_MEAL));
    return app;
  }

  afterEach(() => void jest.useRealTimers());

  test('prices a basket that was filled before it was known, and stays while it is asked for', () => {
    const { change } = openWithMeals({ isFetching: true });
    expect(savings()).toBe(0);
    change({ discounts: { discountRules: [promotion()] } });
    expect(savings()).toBeCloseTo(2.49);

    // As after a sign-in, whose new client knows nothing yet.
    change({ discounts: { isFetching: true } });
    expect(savings()).toBeCloseTo(2.49);
    change({ discounts: { fetchingError: new Error('No reception') } });
    expect(savings()).toBeCloseTo(2.49);

    change({ discounts: {} });
    expect(savings()).toBe(0);
  });

  test('that is refused no longer counts in this basket, for this member', async () => {
    const rule = promotion();
    const refusal = { discountId: rule.id, translationKey: 'discount.usageLimitReaches' };
    const validateCollectBasket = jest
      .fn()
      .mockRejectedValueOnce(new BasketValidationError({ message: '', errors: [refusal] }));
    const { result } = renderWithBasket(
      () => {
        useBasketInitialisation();
        return useBasket();
      },
      {
        features: { ...features, enableBasketServiceCollectValidation: 'true' },
        discounts: { discountRules: [rule], discountInstances: [blueLight] },
        basketService: { validateCollectBasket },
      },
    );
    const fill = () => [BURGER_MEAL, KIDS_MEAL].forEach((id) => act(() => addProduct(id)));
    const validate = () => act(() => result.current.validateCollectBasket(Object()));
    fill();
    const { discountTotal } = result.current;
    expect([savings() > 0, discountTotal > 0, await validate()]).toEqual([true, true, false]);

    expect(savings()).toBe(0);
    expect(result.current).toMatchObject({
      discountTotal,
      promotionValidationErrors: ['You’ve reached the limit for using this discount'],
    });
    expect(await validate()).toBe(true);
    act(() => result.current.remove(result.current.items[1].basketItemKey));
    expect(result.current.promotionValidationErrors).toEqual([]);
    act(() => addProduct(KIDS_MEAL));
    expect(savings()).toBe(0);

    act(() => void store.dispatch(userSlice.setUser({ externaluserid: 'M1002' })));
    expect(savings()).toBeCloseTo(2.49);
  });

  test('ends with time, also while nobody touches the basket', () => {
    jest.useFakeTimers();
    openWithMeals({ discountRules: [promotion()] });
    expect(savings()).toBeCloseTo(2.49);
    act(() => jest.advanceTimersByTime(2 * 60 * 60 * 1000));
    expect(savings()).toBe(0);
  });

  test('holds for the restaurant that is active', () => {
    choose('R101');
    const elsewhere = promotion({ type: 'RESTAURANT_IDS', operator: 'NOT_IN', list: ['R999'] });
    openWithMeals({ discountRules: [elsewhere] });
    expect(savings()).toBeCloseTo(2.49);
    choose('R999');
    expect(savings()).toBe(0);
  });
});
