import {
  addItemToBasket,
  editBasketItem,
  refreshBasket,
  removeItemFromBasket,
  resetBasketToDefault,
  setPromotionInForce,
} from '#/basket/basketOperations';
import { getBasketItems, getBasketTotals } from '#/basket/basketSelectors';
import { store } from '#/core/store/store';
import type { DiscountRule } from '#/discounts/discountTypes';
import type { MenuLevel, OfferValidation } from '#/menu/BasketItemConfig';
import { defaultCustomisation, getChosenOptions, getUnitPrice } from '#/menu/customisation';
import { MenuItem } from '#/menu/MenuItem';
import { setActiveMenu } from '#/menu/menuSlice';
import type { MenuProduct } from '#/menu/menuTypes';

import { buildMenu } from '../../sandbox/data/menu/buildMenu';

const BURGER = '1001';
const SLAW = '1106';
const BURGER_MEAL = '1501';
const KIDS_MEAL = '2001';

const kidsMealRule: DiscountRule = {
  id: 'KIDSMEAL',
  name: 'Kids eat for £1',
  discountType: 'BUYXGETY',
  discountMode: 'FIXED',
  value: 1,
  usageLimitPerTransaction: 1,
  startDate: 0,
  expiryDate: 0,
  conditions: [
    {
      type: 'BUYXGETY',
      categories: { primaryItemCategories: [11], associatedItemCategories: [20] },
    },
  ],
};

let menu: MenuProduct[];

function sell(items: MenuProduct[]) {
  menu = items;
  const file = { channel: '', lastModifiedDate: '', menuUrl: '' };
  store.dispatch(setActiveMenu({ items, categories: [], menu: file }));
}

const change = (posItemId: string, changes: Partial<MenuProduct>) =>
  menu.map((item) => (item.posItemId === posItemId ? { ...item, ...changes } : item));

type Choice = {
  level?: MenuLevel;
  quantity?: number;
  permutedCategoryId?: number;
  validations?: OfferValidation[];
};

function add(posItemId: string, { level = 1, quantity = 1, ...choice }: Choice = {}) {
  const record = menu.find((item) => item.posItemId === posItemId);
  if (!record) throw new Error(`${posItemId} is not on the menu`);
  const item = new MenuItem(record, Boolean(choice.validations), false, choice.validations);
  const customisation = defaultCustomisation(item, level, quantity);
  addItemToBasket(item.copyWith({ permutedCategoryId: choice.permutedCategoryId }), {
    price: getUnitPrice(item, customisation),
    level,
    components: getChosenOptions(item, customisation),
    modifiers: item.modifiers,
    quantity,
  });
}

const lines = () => getBasketItems(store.getState());
const savings = () => getBasketTotals(store.getState()).totalItemLevelDiscount;
const promotions = () => store.getState().Basket.promotions;

beforeEach(() => {
  resetBasketToDefault();
  setPromotionInForce(undefined);
  sell(buildMenu('ClickAndCollect').items);
});

test('every change of the basket goes by the promotion in force', () => {
  setPromotionInForce(kidsMealRule);
  add(BURGER_MEAL);
  expect(promotions()).toEqual([]);
  add(KIDS_MEAL);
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

test('a promotion that arrives late or ends prices the lines that are there', () => {
  add(BURGER_MEAL);
  add(KIDS_MEAL);
  expect(savings()).toBe(0);

  setPromotionInForce(kidsMealRule);
  expect(savings()).toBeGreaterThan(0);
  const priced = store.getState().Basket;
  setPromotionInForce(kidsMealRule);
  expect(store.getState().Basket).toBe(priced);

  setPromotionInForce(undefined);
  expect(savings()).toBe(0);
});

test('an edit of a line that has gone changes nothing', () => {
  add(BURGER);
  const before = store.getState().Basket;
  editBasketItem('gone', BURGER, lines()[0].config);
  expect(store.getState().Basket).toBe(before);
});

describe('a refresh', () => {
  test('leaves prices alone while the menu is the same', () => {
    add(BURGER_MEAL, { level: 2 });
    add(BURGER, { quantity: 2 });
    const before = lines().map(({ config }) => config);
    refreshBasket();
    expect(lines().map(({ config }) => config)).toEqual(before);
  });

  test('takes over new prices as numbers, and keeps what the line brought along', () => {
    const validations = [{ type: 'minSpend', value: '15', message: 'MINIMUM_REWARD_VALUE' }];
    add(BURGER, { permutedCategoryId: 10, validations });
    sell(change(BURGER, { price: '5.50' }));
    refreshBasket();
    expect(lines()).toMatchObject([
      { item: { permutedCategoryId: 10, isOffer: true, validations }, config: { price: 5.5 } },
    ]);
  });

  test.each<[string, () => MenuProduct[]]>([
    ['is not on the menu', () => menu.filter(({ posItemId }) => posItemId !== BURGER)],
    ['has lost its price', () => change(BURGER, { price: undefined })],
  ])('marks a line whose product %s, until it is back', (_, changeMenu) => {
    add(BURGER);
    add(SLAW);
    const [{ config }] = lines();
    const before = menu;
    sell(changeMenu());
    refreshBasket();
    expect(lines()).toMatchObject([
      { item: { isInvalid: true }, config },
      { item: { isInvalid: false } },
    ]);

    sell(before);
    refreshBasket();
    expect(lines()).toMatchObject([{ item: { isInvalid: false }, config }, {}]);
  });

  test('drops a part of a meal that is no longer on offer', () => {
    add(BURGER_MEAL);
    const [{ config }] = lines();
    const [main] = Object.keys(config.components);
    const meal = menu.find(({ posItemId }) => posItemId === BURGER_MEAL);
    sell(change(BURGER_MEAL, { mealComponents: meal?.mealComponents?.slice(0, 1) }));
    refreshBasket();
    expect(Object.keys(config.components)).toHaveLength(3);
    expect(Object.keys(lines()[0].config.components)).toEqual([main]);
  });

  test('of an empty basket does nothing', () => {
    const before = store.getState();
    refreshBasket();
    expect(store.getState()).toBe(before);
  });
});
