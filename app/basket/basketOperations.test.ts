import {
  editBasketItem,
  refreshBasket,
  removeItemFromBasket,
  resetBasketToDefault,
  setActivePromotion,
} from '#/basket/basketOperations';
import { basketSelectors } from '#/basket/basketSelectors';
import { store } from '#/core/globalStore/store';
import { mockDiscountInstance } from '#/discounts/mockDiscountInstance';
import type { MenuProduct } from '#/menu/menuTypes';

import { addProduct, sell } from '../../jest/addProduct';
import { buildMenu } from '../../sandbox/data/menu/buildMenu';

const BURGER = 1001;
const SLAW = 1106;
const BURGER_MEAL = 1501;
const KIDS_MEAL = 2001;
/** The drink that a meal comes with. */
const DRINK = '1201';

const kidsMealRule = mockDiscountInstance.mock_generateDiscountRule({
  conditions: [
    {
      type: 'BUYXGETY',
      categories: { primaryItemCategories: [11], associatedItemCategories: [20] },
    },
  ],
});

const menu = buildMenu('ClickAndCollect').items;
const change = (id: number, changes: Partial<MenuProduct>) =>
  menu.map((item) => (Number(item.posItemId) === id ? { ...item, ...changes } : item));

const burgerMeal = menu.find(({ posItemId }) => Number(posItemId) === BURGER_MEAL);
const burgerAndSide = burgerMeal?.mealComponents?.slice(0, 2);

const lines = () => basketSelectors.getBasketItems(store.getState());
const savings = () => basketSelectors.getBasketTotals(store.getState()).totalItemLevelDiscount;
const promotions = () => store.getState().Basket.promotions;

beforeEach(() => {
  resetBasketToDefault();
  setActivePromotion(undefined);
  sell(menu);
});

test('every change of the basket goes by the active promotion', () => {
  setActivePromotion(kidsMealRule);
  addProduct(BURGER_MEAL);
  expect(promotions()).toEqual([]);
  addProduct(KIDS_MEAL);
  expect(promotions()).toMatchObject([{ isApplied: true }]);
  const [burgerMeal, kidsMeal] = lines();
  const saving = kidsMeal.config.price - 1;
  expect(savings()).toBeCloseTo(saving, 10);

  editBasketItem(kidsMeal.basketItemKey, KIDS_MEAL, { ...kidsMeal.config, quantity: 3 });
  expect(savings()).toBeCloseTo(saving, 10);
  expect(lines()[1]).toMatchObject({
    item: kidsMeal.item,
    promotionMeta: { discountedQuantity: 1 },
  });

  removeItemFromBasket(burgerMeal.basketItemKey);
  expect(savings()).toBe(0);
  expect(promotions()).toEqual([]);
});

test('a promotion goes on with the next order', () => {
  setActivePromotion(kidsMealRule);
  resetBasketToDefault();
  addProduct(BURGER_MEAL);
  addProduct(KIDS_MEAL);
  expect(savings()).toBeGreaterThan(0);
});

test('a promotion that arrives late or ends prices the lines that are there', () => {
  addProduct(BURGER_MEAL);
  addProduct(KIDS_MEAL);
  expect(savings()).toBe(0);

  setActivePromotion(kidsMealRule);
  expect(savings()).toBeGreaterThan(0);
  const priced = store.getState().Basket;
  setActivePromotion(kidsMealRule);
  expect(store.getState().Basket).toBe(priced);

  setActivePromotion(undefined);
  expect(savings()).toBe(0);
});

test('an edit of a line that has gone changes nothing', () => {
  addProduct(BURGER);
  const before = store.getState().Basket;
  editBasketItem('gone', BURGER, lines()[0].config);
  expect(store.getState().Basket).toBe(before);
});

describe('a refresh', () => {
  test('leaves prices alone while the menu is the same', () => {
    addProduct(BURGER_MEAL, 1, { config: { level: 2 } });
    addProduct(BURGER, 2);
    const before = lines().map(({ config }) => config);
    refreshBasket();
    expect(lines().map(({ config }) => config)).toEqual(before);
  });

  test('takes over new prices as numbers, and keeps what the line brought along', () => {
    const validations = [{ type: 'minSpend', value: '15', message: 'MINIMUM_REWARD_VALUE' }];
    addProduct(BURGER, 1, { item: { isOffer: true, permutedCategoryId: 10, validations } });
    sell(change(BURGER, { price: '5.50' }));
    refreshBasket();
    expect(lines()).toMatchObject([
      { item: { permutedCategoryId: 10, isOffer: true, validations }, config: { price: 5.5 } },
    ]);
  });

  test.each([
    ['is not on the menu', menu.filter(({ posItemId }) => Number(posItemId) !== BURGER)],
    ['has lost its price', change(BURGER, { price: undefined })],
  ])('marks a line whose product %s, until it is back', (_, changedMenu) => {
    addProduct(BURGER);
    addProduct(SLAW);
    const [{ config }] = lines();
    sell(changedMenu);
    refreshBasket();
    expect(lines()).toMatchObject([
      { item: { isInvalid: true }, config },
      { item: { isInvalid: false } },
    ]);

    sell(menu);
    refreshBasket();
    expect(lines()).toMatchObject([{ item: { isInvalid: false }, config }, {}]);
  });

  test('keeps a reward, which needs no price', () => {
    sell(change(BURGER, { price: undefined }));
    addProduct(BURGER, 1, { item: { isReward: true } });
    refreshBasket();
    expect(lines()).toMatchObject([{ item: { isInvalid: false }, config: { price: 0 } }]);
  });

  test.each([
    ['is not on the menu', menu.filter(({ posItemId }) => posItemId !== DRINK)],
    ['no longer belongs to it', change(BURGER_MEAL, { mealComponents: burgerAndSide })],
  ])('marks a meal whose drink %s, and keeps the drink', (_, changedMenu) => {
    addProduct(BURGER_MEAL);
    const [{ config }] = lines();
    expect(Object.values(config.components).map(({ posItemId }) => posItemId)).toContain(DRINK);
    sell(changedMenu);
    refreshBasket();
    expect(lines()).toMatchObject([{ item: { isInvalid: true }, config }]);

    sell(menu);
    refreshBasket();
    expect(lines()).toMatchObject([{ item: { isInvalid: false }, config }]);
  });

  test('of an empty basket does nothing', () => {
    const before = store.getState();
    refreshBasket();
    expect(store.getState()).toBe(before);
  });
});
