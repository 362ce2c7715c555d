import { basketSelectors } from '#/basket/basketSelectors';
import { basketSlice } from '#/basket/basketSlice';
import type { BasketAction } from '#/basket/basketSlice';
import type { BasketState } from '#/basket/basketTypes';
import type { DiscountInstance, DiscountType } from '#/discounts/discountTypes';

import { basketLine } from '../../jest/basketLine';

const after = (state: BasketState, ...actions: BasketAction[]) =>
  actions.reduce(basketSlice.reducer, state);

const add = (posItemId: number, quantity = 1, price = 1) => {
  const { item, config } = basketLine(posItemId, price, quantity);
  return basketSlice.addToBasket(item, config);
};

const addOnOf = (parentId: string, posItemId: number, quantity = 1, price = 1) => {
  const { item, config } = basketLine(posItemId, price, quantity, { parentId });
  return basketSlice.addToBasket(item, { ...config, isAddOn: true });
};

/** What the customer sees: products with their quantities. */
const linesOf = (state: BasketState) =>
  basketSelectors
    .getBasketItems({ Basket: state })
    .map(({ item, config }) => [item.posItemId, config.quantity]);

const keyOf = (state: BasketState, place: number) =>
  basketSelectors.getBasketItems({ Basket: state })[place].basketItemKey;

test('lines stand by product, equal ones apart, whatever their till ids', () => {
  const basket = after(basketSlice.initialState, add(30, 1), add(10, 2), add(30, 3));
  expect(linesOf(basket)).toEqual([
    [30, 1],
    [30, 3],
    [10, 2],
  ]);
  expect(basketSlice.initialState.items.size).toBe(0);
});

test('a line is changed in its place, and leaves nothing behind when it goes', () => {
  const basket = after(basketSlice.initialState, add(30, 1), add(30, 2), add(10, 1));
  const { item, config } = basketLine(30, 1.5, 5);
  const changed = after(basket, basketSlice.updateItemInBasket(keyOf(basket, 0), item, config));
  expect(linesOf(changed)).toEqual([
    [30, 5],
    [30, 2],
    [10, 1],
  ]);
  expect(keyOf(changed, 0)).toBe(keyOf(basket, 0));

  const without = after(changed, basketSlice.removeFromBasket(keyOf(changed, 2)));
  expect([...without.items.keys()]).toEqual([30]);
  expect(
    after(
      without,
      basketSlice.removeFromBasket('gone'),
      basketSlice.updateItemInBasket('gone', item, config),
    ),
  ).toBe(without);
});

test('bag and donation stay as long as there is food, and leave with it', () => {
  const [BAG, DONATION] = [9001, 9500];
  const config = {
    ...basketSlice.initialState.config,
    bagTaxPosItemIds: [BAG],
    foundationPosItemId: DONATION,
  };
  const basket = after(
    basketSlice.initialState,
    basketSlice.setBasketConfig(config),
    ...[add(30), add(BAG), add(10), add(DONATION)],
  );
  const withoutFirst = after(basket, basketSlice.removeFromBasket(keyOf(basket, 0)));
  expect(linesOf(withoutFirst)).toHaveLength(3);
  expect(after(withoutFirst, basketSlice.removeFromBasket(keyOf(basket, 2))).items.size).toBe(0);
});

test('an update replaces the lines that it names, and adds none', () => {
  const basket = after(basketSlice.initialState, add(30), add(10), add(30));
  const [, second] = basketSelectors.getBasketItems({ Basket: basket });
  const changed = { ...second, config: { ...second.config, quantity: 9 } };
  const updated = after(
    basket,
    basketSlice.updateBasket([{ ...second, basketItemKey: 'gone' }, changed]),
  );
  expect(linesOf(updated)).toEqual([
    [30, 1],
    [30, 9],
    [10, 1],
  ]);
});

describe('an add-on', () => {
  const withMeals = after(basketSlice.initialState, add(30), add(40));
  const [first, second] = [keyOf(withMeals, 0), keyOf(withMeals, 1)];

  test('joins the same add-on of the same line only', () => {
    const basket = after(
      withMeals,
      addOnOf(first, 50, 2),
      addOnOf(first, 50, 1),
      addOnOf(second, 50, 1),
      addOnOf(first, 50, 1, 1.2),
    );
    const addOns = basketSelectors.getBasketItems({ Basket: basket }).slice(2);
    expect(addOns.map(({ item, config }) => [item.parent, config.quantity])).toEqual([
      [{ [first]: 3 }, 3],
      [{ [second]: 1 }, 1],
      [{ [first]: 1 }, 1],
    ]);
  });

  test('stays with its line through a change, and goes with it', () => {
    const basket = after(withMeals, addOnOf(first, 50, 2), addOnOf(second, 60));
    const { item, config } = basketLine(50, 1.1, 4);
    const changed = after(basket, basketSlice.updateItemInBasket(keyOf(basket, 2), item, config));
    expect(basketSelectors.getBasketItems({ Basket: changed })[2].item).toMatchObject({
      parentId: first,
      parent: { [first]: 4 },
    });
    expect(linesOf(after(changed, basketSlice.removeFromBasket(first)))).toEqual([
      [40, 1],
      [60, 1],
    ]);
  });

  test('of two lines loses only the units of the one that goes', () => {
    const basket = after(withMeals, addOnOf(first, 50));
    const { item, config } = basketSelectors.getBasketItems({ Basket: basket })[2];
    const shared = item.copyWith({ parent: { [first]: 1, [second]: 2 } });
    const changed = after(basket, basketSlice.updateItemInBasket(keyOf(basket, 2), shared, config));
    expect(linesOf(changed)).toContainEqual([50, 3]);

    const left = after(changed, basketSlice.removeFromBasket(first));
    expect(linesOf(left)).toContainEqual([50, 2]);
    expect(linesOf(after(left, basketSlice.removeFromBasket(second)))).toEqual([]);
  });

  test('whose line has gone is an ordinary line, which the customer sees', () => {
    const basket = after(basketSlice.initialState, addOnOf('gone', 50));
    expect(basketSelectors.getBasketItems({ Basket: basket })).toMatchObject([
      { item: { parentId: null }, config: { isAddOn: false, quantity: 1 } },
    ]);
  });
});

const discount = (discountType: DiscountType, discountId: string): DiscountInstance => ({
  discountType,
  discountId,
  discountDetails: { name: '', value: 10 },
});

test('a discount takes the place of the one of its type, and goes by its number', () => {
  const basket = after(
    basketSlice.initialState,
    basketSlice.addDiscountToBasket(discount('STAFF', 'A')),
    basketSlice.addDiscountToBasket(discount('BLUELIGHT', 'B')),
    basketSlice.addDiscountToBasket(discount('STAFF', 'C')),
  );
  expect(basket.discounts.map(({ discountId }) => discountId)).toEqual(['C', 'B']);

  const deactivated: DiscountInstance = { discountType: 'STAFF', discountId: 'C' };
  const { discounts } = after(
    basket,
    basketSlice.removeDiscountFromBasket({ ...deactivated, discountId: 'A' }),
    basketSlice.removeDiscountFromBasket(deactivated),
  );
  expect(discounts.map(({ discountId }) => discountId)).toEqual(['B']);
});

test('an emptied basket keeps the limits, and nothing of the member before', () => {
  const config = { ...basketSlice.initialState.config, minCollectAmount: 0.3 };
  const filled = after(
    basketSlice.initialState,
    basketSlice.setBasketConfig(config),
    basketSlice.setServiceType('TakeAway'),
    add(30),
    basketSlice.addDiscountToBasket(discount('STAFF', 'A')),
    basketSlice.setBasketValidationErrors([{ discountId: 'A', translationKey: 'refused' }]),
  );
  expect(filled.initialisationState).toBe('initialising');
  expect(after(filled, basketSlice.resetBasket())).toEqual({
    ...basketSlice.initialState,
    config,
    serviceType: 'TakeAway',
  });
});
