import { buildActiveMenu, buildV10Menu } from '#/menu/buildMenu';
import type { MenuFileCategory, MenuProduct, RestaurantMenu } from '#/menu/menuTypes';
import type { MenuDisplayItem } from '#/menu/V10Menu';

import { buildMenu } from '../../sandbox/data/menu/buildMenu';

const product = (posItemId: string, categoryId?: number): MenuProduct => ({
  name: `Product ${posItemId}`,
  type: 'Single',
  objectKey: `SI-${posItemId}`,
  posItemId,
  categoryId,
  price: 1.5,
});

const category = (categoryId: number, parentCategoryId?: number): MenuFileCategory => ({
  categoryId,
  parentCategoryId,
  name: `Category ${categoryId}`,
});

const single = (productId: number) => ({ type: 'Single', productId });

const menu: RestaurantMenu = {
  menu: { channel: '', lastModifiedDate: '2026-01-12T05:00:00.000Z', menuUrl: '' },
  // 3 is empty, and 6 lies under a category that the file doesn't have.
  categories: [
    category(1),
    category(2, 1),
    category(3),
    category(4, 2),
    category(5, 3),
    category(6, 9),
  ],
  items: [
    ...[product('50', 5), product('40', 4), product('11', 1), product('12', 1)],
    ...[product('20', 2), product('60', 6), product('70', 7), product('80')],
  ],
  tradeups: {
    categoryTradeups: [
      {
        categories: [1],
        itemsToExclude: [12],
        tradeUpItems: [single(80), single(50), { type: 'Meal', productId: 20 }, single(999)],
      },
      { categories: [1, 2], tradeUpItems: [single(50), single(40)] },
    ],
    productTradeups: [{ products: [11, 12], tradeUpItems: [single(70), single(80)] }],
  },
};

const keys = (rows: MenuDisplayItem[] = []) => rows.map(({ key }) => key);

test('sections follow the tree of categories', () => {
  const active = buildActiveMenu(menu);
  const single = buildV10Menu(menu, 'ClickAndCollect');
  for (const sections of [active.sortedMenu, single.menuData ?? []]) {
    expect(sections.map(({ title, data }) => [title, ...keys(data)])).toEqual([
      ['Category 1', '11', '12'],
      ['Category 2', '20'],
      ['Category 4', '40'],
      ['Category 5', '50'],
    ]);
  }
  expect(keys(active.uncategorisedItems)).toEqual(['70', '80']);
  expect(keys(single.uncategorisedItems)).toEqual(['80']);
});

test.each([
  ['its category and itself, each once', '11', ['80', '50', '40', '70']],
  ['itself alone, being left out of its category', '12', ['70', '80']],
  ['its category alone', '20', ['50', '40']],
  ['neither', '40', []],
])('a product comes with the offers of %s', (_, key, expected) => {
  const rows = buildActiveMenu(menu).sortedMenu.flatMap(({ data }) => data);
  const offered = rows.find((row) => row.key === key)?.upsells.map(({ posItemId }) => posItemId);
  expect(offered).toEqual(expected);
});

test('rows show the price of each kind of product and leave the file as it is', () => {
  const items: MenuProduct[] = [
    product('1'),
    { ...product('2'), price: '0' },
    { ...product('3'), type: 'Meal', levels: [{ levelId: 1, price: 7.99 }] },
    { ...product('4'), type: 'Voucher' },
    // Nobody can buy these.
    { ...product('5'), price: '5,99' },
    { ...product('6'), price: -5 },
    { ...product('7'), type: 'Meal', levels: [{ levelId: 1, price: -7.99 }] },
  ];
  const { uncategorisedItems } = buildActiveMenu({ ...menu, items, tradeups: undefined });
  expect(uncategorisedItems.map(({ price }) => price)).toEqual(['£1.50', 'FREE', '£7.99', '']);

  const file = buildMenu('ClickAndCollect');
  buildV10Menu({ ...menu, ...file }, 'ClickAndCollect');
  expect(file).toEqual(buildMenu('ClickAndCollect'));
});
