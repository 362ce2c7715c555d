import { displayPrice } from '#/core/market/displayPrice';
import { getMenuInCategoryOrder, initializeCategories } from '#/menu/categorySections';
import type { MenuFileCategory, MenuProduct, RestaurantMenu, TradeUps } from '#/menu/menuTypes';
import { MenuItem } from '#/menu/product/MenuItem';
import {
  getMenuOutputAddons,
  groupTradeUpsByCategory,
  groupTradeUpsByProduct,
} from '#/menu/product/tradeUps';
import type { ActiveMenu, MenuDisplayItem, V10Menu } from '#/menu/V10Menu';
import type { ModeType } from '#/orderState/orderTypes';

/** A menu out of storage, where an earlier version of the app may have left something out. */
type StoredMenu = { [Field in keyof RestaurantMenu]?: RestaurantMenu[Field] | null };

/** Makes the rows of one menu. */
function createRowBuilder(products: MenuProduct[], tradeups: TradeUps, countryCode?: string) {
  const byCategory = groupTradeUpsByCategory(tradeups);
  const byProduct = groupTradeUpsByProduct(tradeups);
  // Most prices are those of many products.
  const priceTexts = new Map<number, string>();

  function getPriceText(item: MenuItem): string {
    const price = item.getDefaultListPrice();
    if (price === false || price === undefined) return '';
    const text = priceTexts.get(price) ?? displayPrice(price, { countryCode });
    priceTexts.set(price, text);
    return text;
  }

  return (product: MenuProduct, item: MenuItem): MenuDisplayItem => ({
    key: product.posItemId,
    posItemId: product.posItemId,
    productId: product.productId,
    name: product.name,
    description: product.description,
    price: getPriceText(item),
    productImage: product.imagePath,
    upsells: getMenuOutputAddons(product, products, byCategory, byProduct),
  });
}

/** Builds the item from a copy, as a meal writes its components' modifiers into its record. */
const toMenuItem = (product: MenuProduct, menu: MenuProduct[]) =>
  new MenuItem({ ...product }, false, false, null, menu);

/** The rows of the products in the sections of their categories; the rest apart. */
function arrange(
  categories: MenuFileCategory[],
  products: MenuProduct[],
  menu: MenuProduct[],
  buildRow: (product: MenuProduct, item: MenuItem) => MenuDisplayItem,
) {
  const sections = initializeCategories(categories);
  const uncategorisedItems: MenuDisplayItem[] = [];
  for (const product of products) {
    const item = toMenuItem(product, menu);
    // Not sold on its own; a meal may still have it as a component.
    if (item.getBasePrice() === undefined) continue;
    const section = product.categoryId ? sections[product.categoryId] : undefined;
    (section?.data ?? uncategorisedItems).push(buildRow(product, item));
  }
  return { sortedMenu: getMenuInCategoryOrder(categories, sections), uncategorisedItems };
}

/** Arranges the menu of the current order mode, priced in the money of a country. */
export function buildActiveMenu(stored: StoredMenu, countryCode?: string): ActiveMenu {
  const now = new Date().toISOString();
  const menu = stored.menu ?? { channel: '', menuUrl: '', lastModifiedDate: now };
  const items = stored.items ?? [];
  const categories = stored.categories ?? [];
  const tradeups = stored.tradeups ?? { categoryTradeups: [], productTradeups: [] };

  const buildRow = createRowBuilder(items, tradeups, countryCode);
  function buildMenuItem(product: MenuProduct, item: MenuItem): MenuDisplayItem {
    // Lists take every row that has these two fields for an offer or reward, whatever their values.
    const { isOffer, isReward, ...data } = item;
    return { ...data, ...buildRow(product, item) };
  }

  return {
    ...arrange(categories, items, items, buildMenuItem),
    items,
    tradeups,
    lastModifiedDate: menu.lastModifiedDate,
    lastFetched: stored.lastFetched ?? { client: now, server: now },
    menu,
    categories,
  };
}

/**
 * Arranges a newly loaded menu for the global store. Its rows carry no data of `MenuItem`, and a
 * product whose category is missing has no row.
 */
export function buildV10Menu(menu: RestaurantMenu, modeType: ModeType): V10Menu {
  const { categories, items, tradeups = {}, lastFetched } = menu;
  const buildRow = createRowBuilder(items, tradeups);
  const categoryIds = new Set(categories.map(({ categoryId }) => categoryId));
  const listed = items.filter(({ categoryId }) => !categoryId || categoryIds.has(categoryId));

  const { sortedMenu, uncategorisedItems } = arrange(categories, listed, items, buildRow);
  return {
    menuData: sortedMenu,
    products: items,
    uncategorisedItems,
    lastModifiedDate: menu.menu.lastModifiedDate,
    lastFetched,
    modeType,
    tradeups: menu.tradeups,
  };
}
