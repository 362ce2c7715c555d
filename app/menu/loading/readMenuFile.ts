import { isRecord } from '#/core/records/isRecord';
import { areValidRecords, validRecords } from '#/core/records/validRecords';
import type { Unchecked } from '#/core/records/validRecords';
import type { MenuFile, MenuProduct, RestaurantMenu } from '#/menu/menuTypes';
import { parsePrice } from '#/menu/product/parsePrice';
import type { V10Menu } from '#/menu/V10Menu';

const isListOf = (field: unknown, isValid?: (record: Record<string, unknown>) => boolean) =>
  Array.isArray(field) && areValidRecords(field, isValid);

/** Whether each choice for a component says what it adds to the price. */
const hasPricedChoices = ({ componentItemGroups }: Record<string, unknown>) =>
  isListOf(componentItemGroups, ({ componentItems }) =>
    isListOf(componentItems, ({ prices }) =>
      isListOf(prices, ({ price }) => parsePrice(price) !== undefined),
    ),
  );

const hasSchedules = (disruptiveValue: unknown) =>
  isRecord(disruptiveValue) &&
  isListOf(
    disruptiveValue.schedules,
    ({ daysOfTheWeek, timings }) => Array.isArray(daysOfTheWeek) && isListOf(timings),
  );

/** Whether a product can be listed, priced and customised. Its price may still prevent a sale. */
const isProduct = (product: Unchecked<MenuProduct>) =>
  typeof product.name === 'string' &&
  Boolean(product.posItemId) &&
  areValidRecords(product.levels) &&
  areValidRecords(product.mealComponents, hasPricedChoices) &&
  areValidRecords(
    product.modifierGroups,
    ({ modifiers }) => !Array.isArray(modifiers) || areValidRecords(modifiers),
  ) &&
  (product.disruptiveValue == null || hasSchedules(product.disruptiveValue));

/** The lists of a menu, without records that the app can't use. */
function readLists({ categories, items, tradeups }: Partial<MenuFile>): MenuFile {
  return {
    categories: validRecords('categories', categories, ({ categoryId }) => Boolean(categoryId)),
    items: validRecords('products', items, isProduct),
    tradeups: tradeups && {
      categoryTradeups: validRecords(
        'trade-ups of categories',
        tradeups.categoryTradeups,
        (each) => Array.isArray(each.categories) && areValidRecords(each.tradeUpItems),
      ),
      productTradeups: validRecords(
        'trade-ups of products',
        tradeups.productTradeups,
        (each) => Array.isArray(each.products) && areValidRecords(each.tradeUpItems),
      ),
    },
  };
}

/** The menu of a file; throws if it holds no product that the app can use. */
export function readMenuFile(file: unknown): MenuFile {
  if (!isRecord(file)) throw new Error('The menu file holds no menu');
  const menu = readLists(file);
  if (menu.items.length === 0) throw new Error('The menu file holds no product');
  return menu;
}

/** A menu out of the storage, where an earlier version of the app put it unchecked. */
export const readStoredMenu = <Menu extends Partial<RestaurantMenu>>(stored: Menu): Menu =>
  stored.items ? { ...stored, ...readLists(stored) } : stored;

/** Whether a stored menu can be shown: its rows, and the products that they were made of. */
export function isV10MenuValid({ products, menuData = [], uncategorisedItems }: V10Menu): boolean {
  const areRows = (rows: unknown) => areValidRecords(rows, ({ upsells }) => isListOf(upsells));
  return (
    products.every((product) => isRecord(product) && isProduct(product)) &&
    isListOf(menuData, ({ data }) => Array.isArray(data) && areRows(data)) &&
    areRows(uncategorisedItems)
  );
}
