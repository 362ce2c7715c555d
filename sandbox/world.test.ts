import { existsSync } from 'node:fs';
import { join } from 'node:path';
import type { MenuFile } from '#/menu/menuTypes';
import { createWorld, type World } from './world';

const world = createWorld();
const menu = world.menus.R101.ClickAndCollect.file;

/** Values of a field wherever it stands in a document. */
function valuesOf(document: unknown, field: string): string[] {
  if (typeof document !== 'object' || document === null) return [];
  return Object.entries(document).flatMap(([name, value]) =>
    name === field && typeof value !== 'object' ? [String(value)] : valuesOf(value, field),
  );
}

test.each<[string, string[], string, unknown]>([
  ['components of meals', valuesOf(menu.items, 'singleItemObjectKey'), 'objectKey', menu.items],
  ['ingredients', valuesOf(menu.items, 'posItemId'), 'posItemId', menu.items],
  ['deposits', valuesOf(menu.items, 'drsPosItemId'), 'posItemId', menu.items],
  ['trade-ups', valuesOf(menu.tradeups, 'productId'), 'posItemId', menu.items],
  ['upsells', valuesOf(world.upsells, 'promptPosItem'), 'posItemId', menu.items],
  ['rewards and offers', valuesOf(world.rewards, 'productId'), 'posItemId', menu.items],
  ['past orders', valuesOf(world.orders, 'posItemId'), 'posItemId', menu.items],
  ['cross-sells', valuesOf(world.experiments, 'posItemId'), 'posItemId', menu.items],
  ['categories of products', valuesOf(menu.items, 'categoryId'), 'categoryId', menu.categories],
  ['restaurants of orders', valuesOf(world.orders, 'refid'), 'refid', world.restaurants],
])('%s exist', (_, named, field, records) => {
  expect(named.length).toBeGreaterThan(0);
  const existing = new Set(Object(records).map((record: object) => Reflect.get(record, field)));
  expect(named.filter((id) => !existing.has(id) && !existing.has(Number(id)))).toEqual([]);
});

test('every product has one id, and every picture is there', () => {
  const ids = menu.items.map(({ posItemId }) => posItemId);
  expect(new Set(ids).size).toBe(ids.length);

  const pictures = [...valuesOf(world, 'imagePath').filter(Boolean), ...cardPictures(world)];
  const missing = pictures.filter((path) => !existsSync(join(__dirname, 'assets', path)));
  expect(missing).toEqual([]);
});

function cardPictures({ experiments }: World) {
  return valuesOf(experiments, 'image').map((address) => address.replace(/^.*\d+x\d+\//, ''));
}

test('past orders cost what their lines add up to, less the discount', () => {
  const sums = world.orders.map(({ items, payment }) =>
    items.reduce(
      (sum, { price, quantity }) => sum + Number(price) * Number(quantity),
      -Number(payment.discountedPrice),
    ),
  );
  expect(sums.map((sum) => sum.toFixed(2))).toEqual(valuesOf(world.orders, 'total'));
});

test('delivery has its own menu: dearer, and without what melts', () => {
  const priceOf = ({ items }: MenuFile, id: string) =>
    items.find(({ posItemId }) => posItemId === id)?.price;
  const delivery = world.menus.R101.Delivery.file;
  expect([priceOf(menu, '1001'), priceOf(delivery, '1001')]).toEqual([4.5, 5]);
  expect([priceOf(menu, '1401'), priceOf(delivery, '1401')]).toEqual([1.3, undefined]);
});

test('a world shares nothing with the next one', () => {
  const hours = world.restaurants[0].hours[0];
  hours.monday = { open: 900, close: 1000 };
  menu.items.length = 0;
  const next = createWorld();
  expect(next.restaurants[0].hours[0].monday).toEqual({ open: 0, close: 2359 });
  expect(next.menus.R101.ClickAndCollect.file.items.length).toBeGreaterThan(60);
});
