import type {
  DisruptiveValue,
  MenuFile,
  MenuFileCategory,
  MenuFileMealComponent,
  MenuFileModifier,
  MenuProduct,
  TradeUps,
} from '#/menu/menuTypes';
import { isDelivery, type ModeType } from '#/orderState/orderTypes';
import {
  categoryTable,
  chargeTable,
  depositOf,
  hiddenProductTable,
  ingredientTable,
  kidsDrinkTable,
  kidsMealTable,
  kidsSideTable,
  mealDrinkTable,
  mealSideTable,
  mealTable,
  productTables,
  promotedKidsDrinkTable,
  promotedKidsMealTable,
} from './productTables';

const REGULAR = 1;
const LARGE = 2;

/** Soft serve and sundae: they would not survive the ride. */
const notDelivered = ['1401', '1405', '1490'];

const LUNCH_BURGER = '1050';

const offerPromoIds: Record<string, string> = { 3001: '701', 3002: '702', 3003: '703' };

type Ingredient = { posItemId: string; kcal: number; price: number };

const ingredients = new Map(
  rows(ingredientTable).map(([name, posItemId, kcal, price]): [string, Ingredient] => [
    name,
    { posItemId, kcal: Number(kcal), price: Number(price) },
  ]),
);

/** A fresh menu file as the menu host serves it for one order mode. */
export function buildMenu(mode: ModeType): MenuFile {
  const products = [
    ...Object.entries(productTables).flatMap(([categoryId, table]) =>
      rows(table).map((row) => single(row, Number(categoryId))),
    ),
    ...rows(mealTable).map((row) => meal(row, mealSideTable, mealDrinkTable)),
    ...rows(kidsMealTable).map((row) => meal(row, kidsSideTable, kidsDrinkTable)),
    ...rows(promotedKidsMealTable).map((row) => meal(row, kidsSideTable, promotedKidsDrinkTable)),
    ...rows(hiddenProductTable).map((row) => single(row)),
    ...[...ingredients].map(([name, ingredient]) => ingredientProduct(name, ingredient)),
    ...rows(chargeTable).map(charge),
  ];
  return {
    categories: rows(categoryTable).map(category),
    items: isDelivery(mode) ? products.flatMap(forDelivery) : products,
    tradeups: createTradeUps(),
  };
}

function rows(table: string): string[][] {
  const lines = table.trim().split('\n');
  return lines.map((line) => line.split('|').map((cell) => cell.trim()));
}

function category(
  [id, parent, name, description, picture]: string[],
  index: number,
): MenuFileCategory {
  return {
    categoryId: Number(id),
    ...(parent && { parentCategoryId: Number(parent) }),
    name,
    description,
    imagePath: `categories/${picture}.svg`,
    order: index + 1,
  };
}

function single(row: string[], categoryId?: number): MenuProduct {
  const [id, name, description, allergens, kcal, price, picture, comesWith, canBeAdded] = row;
  const modifiers = [
    ...list(comesWith).map((ingredient) => modifier(id, ingredient, 1)),
    ...list(canBeAdded).map((ingredient) => modifier(id, ingredient, 0)),
  ];
  return {
    ...identity('Single', id, name),
    description: [description, allergens && `Contains ${allergens}`].filter(Boolean).join('. '),
    ...(categoryId && { categoryId }),
    imagePath: `items/${picture}.svg`,
    price: Number(price),
    ...(kcal && { nutrition: nutrition(id, name, Number(kcal)) }),
    mealComponents: [],
    modifierGroups:
      modifiers.length > 0
        ? [{ objectKey: `MG-${id}`, modifierGroupObjectKey: `MGK-${id}`, modifiers }]
        : [],
    ...(id in depositOf && { drsPosItemId: depositOf[id] }),
    ...(id === LUNCH_BURGER && { disruptiveValue: weekdayLunch() }),
  };
}

function weekdayLunch(): DisruptiveValue {
  const timings = [{ start: '11:00:00', end: '14:00:00' }];
  return {
    limitedCustomisation: true,
    maxQuantity: '3',
    schedules: [{ daysOfTheWeek: [1, 2, 3, 4, 5], timings }],
  };
}

function list(cell: string): string[] {
  return cell === '' ? [] : cell.split(', ');
}

function modifier(productId: string, name: string, quantity: number): MenuFileModifier {
  const ingredient = ingredients.get(name);
  if (!ingredient) throw new Error(`Product ${productId} names an unknown ingredient: ${name}`);
  const { posItemId, price } = ingredient;
  return { modifierObjectKey: `MO-${productId}-${posItemId}`, name, posItemId, price, quantity };
}

function meal(row: string[], sides: string, drinks: string): MenuProduct {
  const [category, id, main, name, regular, large, picture] = row;
  return {
    ...identity('Meal', id, name),
    description: 'With a side and a drink',
    ...(category && { categoryId: Number(category) }),
    posPromoId: offerPromoIds[id] ?? null,
    imagePath: `items/${picture}.svg`,
    levels: [
      { levelId: REGULAR, price: Number(regular) },
      ...(large ? [{ levelId: LARGE, price: Number(large) }] : []),
    ],
    mealComponents: [
      mealComponent(id, 'Main', [[main, large && main, '0']]),
      mealComponent(id, 'Side', rows(sides), large !== ''),
      mealComponent(id, 'Drink', rows(drinks), large !== ''),
    ],
    modifierGroups: [],
  };
}

/** The names by which the app knows the components of a meal. */
const componentNames = { Main: 'Main', Side: 'Sides', Drink: 'Drinks' };

/** One component with the products to choose from: [regular, large, price on top]. */
function mealComponent(
  mealId: string,
  component: keyof typeof componentNames,
  choices: string[][],
  hasLarge = true,
): MenuFileMealComponent {
  return {
    objectKey: `MC-${mealId}-${component}`,
    name: componentNames[component],
    componentItemGroups: choices.map(([regular, large, price]) => ({
      objectKey: `CIG-${mealId}-${regular}`,
      componentItems: [
        componentItem(regular, REGULAR, price),
        ...(large && hasLarge ? [componentItem(large, LARGE, price)] : []),
      ],
    })),
  };
}

function componentItem(posItemId: string, levelId: number, price: string) {
  return {
    singleItemObjectKey: objectKey('Single', posItemId),
    levelId,
    prices: [{ upsellLevelId: levelId, price: Number(price) }],
  };
}

function ingredientProduct(name: string, { posItemId, kcal, price }: Ingredient): MenuProduct {
  return {
    ...identity('Single', posItemId, name),
    price,
    nutrition: nutrition(posItemId, name, kcal),
  };
}

function charge([id, name, price, picture]: string[]): MenuProduct {
  return {
    ...identity('Single', id, name),
    price: Number(price),
    ...(picture && { imagePath: `items/${picture}.svg` }),
  };
}

function identity(type: 'Single' | 'Meal', posItemId: string, name: string) {
  return {
    name,
    type,
    objectKey: objectKey(type, posItemId),
    posItemId,
    posPromoId: null,
    productId: `p-${posItemId}`,
  };
}

/** A past order finds its products again by the form of this key. */
function objectKey(type: 'Single' | 'Meal', posItemId: string) {
  return `${type === 'Meal' ? 'MI' : 'SI'}-AB-compris-${posItemId}`;
}

function nutrition(posItemId: string, name: string, kcal: number) {
  return {
    kJ: Math.round(kcal * 4.184),
    kcal,
    numberPerServing: 1,
    posName: name.toUpperCase(),
    productId: `p-${posItemId}`,
  };
}

/** The delivery menu leaves out what can't travel and asks 50p more for a plate, £1 for a meal. */
function forDelivery(product: MenuProduct): MenuProduct[] {
  if (notDelivered.includes(product.posItemId)) return [];
  const { categoryId, price, levels } = product;
  if (categoryId === undefined) return [product];
  const add = (extra: number, to: number | string) => Number((Number(to) + extra).toFixed(2));
  return [
    {
      ...product,
      ...(Number(price) > 3 && { price: add(0.5, price ?? 0) }),
      ...(levels && { levels: levels.map((level) => ({ ...level, price: add(1, level.price) })) }),
    },
  ];
}

function createTradeUps(): TradeUps {
  const offer = (...posItemIds: number[]) =>
    posItemIds.map((productId) => ({ type: 'Single', productId }));
  return {
    categoryTradeups: [
      { categories: [10, 30], itemsToExclude: [1050], tradeUpItems: offer(1101, 1201, 1121) },
      { categories: [11, 31], tradeUpItems: offer(1121, 1122, 1402) },
    ],
    productTradeups: [
      { products: [1108], tradeUpItems: offer(1121, 1122, 1123) },
      { products: [1207, 1208], tradeUpItems: offer(1402, 1403) },
      { products: [3002], tradeUpItems: offer(1121, 1402) },
    ],
  };
}
