import { resetBasketToDefault, setActivePromotion } from '#/basket/basketOperations';
import { basketSelectors } from '#/basket/basketSelectors';
import { basketSlice } from '#/basket/basketSlice';
import type { PromotionMeta } from '#/basket/basketTypes';
import { convertBasketToOrder } from '#/basket/lines/orderLines';
import { store } from '#/core/globalStore/store';
import { mockDiscountInstance } from '#/discounts/mockDiscountInstance';
import type { MenuFileModifierGroup, MenuProduct } from '#/menu/menuTypes';
import type { ModifierOptions } from '#/menu/product/BasketItemConfig';
import { MenuItem } from '#/menu/product/MenuItem';

import { addProduct, sell } from '../../../jest/addProduct';
import { buildMenu } from '../../../sandbox/data/menu/buildMenu';

const BURGER = 1001;
const SLAW = 1106;
const BURGER_MEAL = 1501;
const ONION = '4003';
const BACON = '4006';

let menu: MenuProduct[];

beforeEach(() => {
  resetBasketToDefault();
  setActivePromotion(undefined);
  menu = buildMenu('ClickAndCollect').items;
  sell(menu);
});

const lines = () => basketSelectors.getBasketItems(store.getState());

/** The options with an ingredient of a group left out or added. */
function change(options: ModifierOptions, groupKey: string, posItemId: string): ModifierOptions {
  const group = [...(options.get(groupKey) ?? [])].map(([key, option]) => {
    const isChanged = option.posItemId === posItemId;
    return [key, isChanged ? option.withQuantity(1 - option.quantity.default) : option] as const;
  });
  return new Map(options).set(groupKey, new Map(group));
}

function find(posItemId: number): MenuProduct {
  const product = menu.find((each) => each.posItemId === String(posItemId));
  if (!product) throw new Error(`${posItemId} is not on the menu`);
  return product;
}

const noOnion = { name: 'Onion', posItemId: ONION, quantity: 0, price: 0 };
const withBacon = { name: 'Bacon', posItemId: BACON, quantity: 1, price: 0.9 };

test('the kitchen hears of every change, and of nothing else', () => {
  // One group of what the burger comes with, and one of what can be added.
  const [group] = find(BURGER).modifierGroups ?? [];
  const groupOf = (name: string, isIncluded: boolean): MenuFileModifierGroup => ({
    objectKey: name,
    modifiers: group.modifiers.filter(({ quantity }) => quantity > 0 === isIncluded),
  });
  find(BURGER).modifierGroups = [groupOf('comes with', true), groupOf('can be added', false)];

  for (const posItemId of [BURGER, BURGER_MEAL]) {
    const { groups, options } = new MenuItem(find(posItemId)).modifiers;
    const changed = change(change(options, 'comes with', ONION), 'can be added', BACON);
    addProduct(posItemId, 1, { config: { modifiers: { groups, options: changed } } });
  }

  const [burger, meal] = convertBasketToOrder();
  expect(burger).toMatchObject({ modifiers: [noOnion, withBacon], components: [] });
  expect(meal.modifiers).toEqual([]);
  expect(meal.components).toMatchObject([
    { posItemId: '1001', modifiers: [noOnion, withBacon] },
    { posItemId: '1101', modifiers: [] },
    { posItemId: '1201', modifiers: [] },
  ]);
});

test('a line lists the add-ons that belong to it', () => {
  addProduct(BURGER);
  const [{ basketItemKey: parentId }] = lines();
  const addAddOn = (posItemId: number, quantity: number, price: number) =>
    addProduct(posItemId, quantity, { item: { parentId }, config: { price, isAddOn: true } });
  addAddOn(SLAW, 1, 1.5);
  addAddOn(SLAW, 2, 1.9);
  addAddOn(1101, 1, 2.49);

  expect(convertBasketToOrder()).toMatchObject([
    { posItemId: BURGER, parentId: null, addons: { [SLAW]: 3, 1101: 1 } },
    { posItemId: SLAW, parentId, quantity: 1, price: 1.5 },
    { posItemId: SLAW, parentId, quantity: 2, price: 1.9 },
    { posItemId: 1101, parentId, quantity: 1 },
  ]);
});

describe('a promotion', () => {
  /** Three burger meals with fries on the side, some of them discounted. */
  function orderMeals(promotion: Partial<PromotionMeta>) {
    addProduct(BURGER_MEAL, 3);
    const [meal] = lines();
    const { basketItemKey: parentId } = meal;
    addProduct(1101, 1, { item: { parentId }, config: { isAddOn: true } });
    // A menu may list a meal as a component of itself.
    const [[key, main]] = Object.entries(meal.config.components);
    const components = { [key]: { ...main, posItemId: String(BURGER_MEAL) } };
    const promotionMeta = {
      discountedQuantity: 2,
      // £1.00, with a rounding error of binary numbers.
      discountedItemPrice: 1.0000000000000004,
      discountedPrice: 7.99,
      ...promotion,
    };
    const config = { ...meal.config, components };
    store.dispatch(basketSlice.updateBasket([{ ...meal, config, promotionMeta }]));
    return convertBasketToOrder().slice(0, -1);
  }
  const discounted = { posItemId: '2901', price: 1, components: [{ posItemId: '2901' }] };
  const fullPrice = {
    posItemId: BURGER_MEAL,
    price: 5.99,
    components: [{ posItemId: String(BURGER_MEAL) }],
  };
  const addons = { 1101: 1 };

  test('goes by its own till id, before the units at full price', () => {
    const order = orderMeals({ substitutePosItemId: '2901' });
    expect(order).toMatchObject([
      { ...discounted, quantity: 2 },
      { ...fullPrice, quantity: 1, addons },
    ]);
    expect(order[0]).not.toHaveProperty('addons');
  });

  test('can take in the whole line', () => {
    const order = orderMeals({ substitutePosItemId: '2901', discountedQuantity: 3 });
    expect(order).toMatchObject([{ ...discounted, quantity: 3, addons }]);
  });

  test('without a till id, which the till takes off, leaves the full price', () => {
    expect(orderMeals({})).toMatchObject([{ ...fullPrice, quantity: 3, addons }]);
  });
});

test('a promotion can make a unit free, but never pays for it', () => {
  setActivePromotion(
    mockDiscountInstance.mock_generateDiscountRule({
      usageLimitPerTransaction: 3,
      conditions: [
        {
          type: 'BUYXGETY',
          categories: { primaryItemCategories: [11], associatedItemCategories: [20] },
          itemReplacements: [{ fullPriceItemId: '2001', discountItemId: '2901' }],
        },
      ],
    }),
  );
  addProduct(BURGER_MEAL, 3, { config: { price: 5 } });
  // Listed at 3.49, so that £1 is 2.49 off.
  addProduct(2001, 1, { config: { price: 2 } });
  addProduct(2001, 3, { config: { price: 2 } });

  expect(convertBasketToOrder()).toMatchObject([
    { posItemId: BURGER_MEAL, price: 5, quantity: 3 },
    { posItemId: '2901', price: 0, quantity: 1 },
    { posItemId: '2901', price: 0, quantity: 2 },
    { posItemId: 2001, price: 2, quantity: 1 },
  ]);
  expect(basketSelectors.getBasketTotals(store.getState())).toMatchObject({ subTotal: 17 });
});
