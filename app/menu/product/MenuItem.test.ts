import { store } from '#/core/globalStore/store';
import type { MenuFileComponentItem, MenuProduct } from '#/menu/menuTypes';
import { calculateItemPrice, MenuItem } from '#/menu/product/MenuItem';
import { menuSlice } from '#/orderState/oneMenu/menuSlice';

const product = (fields: Partial<MenuProduct>): MenuProduct => ({
  name: '',
  type: 'Single',
  objectKey: `key-${fields.posItemId}`,
  posItemId: '1',
  ...fields,
});

const burger = () =>
  product({
    name: 'Burger',
    posItemId: '10',
    price: '2.49',
    modifierGroups: [
      {
        objectKey: 'burger-changes',
        modifierGroupObjectKey: 'changes',
        modifiers: [
          { modifierObjectKey: 'onion', name: 'Onion', posItemId: '90', price: 0.2, quantity: 1 },
          { modifierObjectKey: 'egg', name: 'Egg', posItemId: '91', price: 0.8, quantity: 0 },
        ],
      },
    ],
  });

const choice = (
  singleItemObjectKey: string,
  levelId: number,
  price: number,
): MenuFileComponentItem => ({
  singleItemObjectKey,
  levelId,
  prices: [
    { upsellLevelId: 3, price: 9 },
    { upsellLevelId: levelId, price },
  ],
});

const meal = () =>
  product({
    type: 'Meal',
    posItemId: '20',
    levels: [
      { levelId: 1, price: 4.99 },
      { levelId: 2, price: '5.99' },
      { levelId: 4, price: 0.01 },
    ],
    mealComponents: [
      {
        objectKey: 'main',
        name: 'Main',
        componentItemGroups: [
          {
            objectKey: 'the-burger',
            componentItems: [choice('key-10', 1, 0), choice('key-10', 2, 0.5)],
          },
          { objectKey: 'sold-out', componentItems: [choice('key-404', 1, 1)] },
        ],
      },
    ],
  });

function sell(items: MenuProduct[]) {
  const menu = { channel: '', lastModifiedDate: '', menuUrl: '' };
  store.dispatch(menuSlice.setActiveMenu({ items, categories: [], menu }));
  return items;
}

test.each([
  ['a single item, at any level', burger(), 2, 2.49, 2.49],
  ['a regular meal', meal(), 1, 4.99, 4.99],
  ['a large meal with what it comes with', meal(), 2, 5.99, 6.49],
  ['a meal at a level that it lacks', meal(), 3, 4.99, 4.99],
  ['a level that is none', meal(), 4, 4.99, 4.99],
  ['a meal without prices', product({ type: 'Meal' }), 1, undefined, undefined],
  ['neither single nor meal', product({ type: 'Note', price: 2 }), 1, false, false],
])('prices %s', (_, record, level, basePrice, listPrice) => {
  sell([burger(), record]);
  const item = new MenuItem(record);
  expect(item.getBasePrice(level)).toBe(basePrice);
  expect(item.getDefaultListPrice(level)).toBe(listPrice);
});

test('a product needs a price to be sold, unless it is an offer or a reward', () => {
  const free = product({ price: 0 });
  expect(new MenuItem(free).productIsValid).toBe(false);
  expect(new MenuItem(free, true).productIsValid).toBe(true);
  expect(new MenuItem(free, false, true).productIsValid).toBe(true);
  expect(new MenuItem(burger()).productIsValid).toBe(true);
});

test('a meal offers the changes of its products once, however often it is built', () => {
  const [, record] = sell([burger(), meal()]);
  new MenuItem(record);
  const { modifiers, components, hasMandatoryModifiers } = new MenuItem(record);

  expect(record.modifierGroups).toHaveLength(1);
  expect([...modifiers.groups.values()]).toMatchObject([
    { objectKey: 'burger-changes', componentGroupKey: 'main', type: 'Main' },
  ]);
  expect(modifiers.options.get('changes')?.get('egg')?.belongsToComponent()).toBe(true);
  expect(hasMandatoryModifiers).toBe(false);
  expect(components?.options.get('main')?.get(1)).toMatchObject([
    { name: 'Burger', price: 0, posItemId: '10', isValid: true, configurable: true },
    { name: null, price: 1, posItemId: null, isValid: false, componentModifiers: {} },
  ]);
  // The burger on its own is no component of a meal.
  expect(new MenuItem(burger()).modifiers.groups.get('changes')?.componentGroupKey).toBeUndefined();
});

test('looks components up in the active menu', () => {
  const [first] = sell([burger(), burger()]);
  expect(MenuItem.loadBySingleItemObjectKey('key-10')).toBe(first);
  sell([meal()]);
  expect(MenuItem.loadBySingleItemObjectKey('key-10')).toBeUndefined();
});

test('a unit costs its base price, components and additions; leaving out saves nothing', () => {
  sell([burger(), meal()]);
  const { modifiers, components } = new MenuItem(meal());
  const [main] = components?.options.get('main')?.get(2) ?? [];
  const group = modifiers.options.get('changes') ?? new Map();
  const changed = new Map([
    ['onion', group.get('onion').withQuantity(0)],
    ['egg', group.get('egg').withQuantity(1)],
  ]);
  expect(calculateItemPrice(4.5, { main }, new Map())).toBe('5.00');
  expect(calculateItemPrice(4.5, { main }, new Map([['changes', changed]]))).toBe('5.80');
  expect(group.get('egg').getTotalPrice()).toBe(0);
});

test('a copy keeps its methods and leaves the first one alone', () => {
  const item = new MenuItem(burger());
  expect(item.copyWith({ isInvalid: true }).getBasePrice()).toBe(2.49);
  expect(item.isInvalid).toBe(false);
});
