import { isRecord } from '#/core/records/isRecord';
import { holdsRecords, soundRecords } from '#/core/records/soundRecords';
import type { Unchecked } from '#/core/records/soundRecords';
import type { MenuFile, MenuProduct } from '#/menu/menuTypes';
import { parsePrice } from '#/menu/product/parsePrice';

const isListOf = (field: unknown, isSound?: (record: Record<string, unknown>) => boolean) =>
  Array.isArray(field) && holdsRecords(field, isSound);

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
  holdsRecords(product.levels) &&
  holdsRecords(product.mealComponents, hasPricedChoices) &&
  holdsRecords(
    product.modifierGroups,
    ({ modifiers }) => !Array.isArray(modifiers) || holdsRecords(modifiers),
  ) &&
  (product.disruptiveValue == null || hasSchedules(product.disruptiveValue));

/** The menu of a file, without records that the app can't use; throws if that leaves no product. */
export function readMenuFile(file: unknown): MenuFile {
  if (!isRecord(file)) throw new Error('The menu file holds no menu');
  const { categories, items, tradeups } = file as Partial<MenuFile>;
  const products = soundRecords('products', items, isProduct);
  if (products.length === 0) throw new Error('The menu file holds no product');
  return {
    categories: soundRecords('categories', categories, ({ categoryId }) => Boolean(categoryId)),
    items: products,
    tradeups: tradeups && {
      categoryTradeups: soundRecords(
        'trade-ups of categories',
        tradeups.categoryTradeups,
        (each) => Array.isArray(each.categories) && holdsRecords(each.tradeUpItems),
      ),
      productTradeups: soundRecords(
        'trade-ups of products',
        tradeups.productTradeups,
        (each) => Array.isArray(each.products) && holdsRecords(each.tradeUpItems),
      ),
    },
  };
}
