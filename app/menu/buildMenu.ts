import { displayPrice } from '#/core/utils/displayPrice';
import { getMenuInCategoryOrder, initializeCategories } from '#/menu/categorySections';
import { MenuItem } from '#/menu/MenuItem';
import type { MenuFileCategory, MenuProduct, RestaurantMenu } from '#/menu/menuTypes';
import {
  getMenuOutputAddons,
  groupTradeUpsByCategory,
  groupTradeUpsByProduct,
} from '#/menu/tradeUps';
import type { TradeUpGroups } from '#/menu/tradeUps';
import type { ActiveMenu, MenuDisplayItem, V10Menu } from '#/menu/V10Menu';
import type { ModeType } from '#/restaurants/orderTypes';

/** A menu out of storage, where an earlier version of the app may have left something out. */
type StoredMenu = { [Field in keyof RestaurantMenu]?: RestaurantMenu[Field] | null };

/** The item of a copy, since it writes the extras of a meal's parts into its record. */
const toMenuItem = (product: MenuProduct) => new MenuItem({ ...product });

function toRow(
  { posItemId, productId, name, description, imagePath }: MenuProduct,
  item: MenuItem,
  upsells: MenuProduct[],
): MenuDisplayItem {
  const price = item.getDefaultListPrice();
  return {
    key: posItemId,
    posItemId,
    productId,
    name,
    description,
    price: price === false ? '' : displayPrice(price),
    productImage: imagePath,
    upsells,
  };
}

/** The row of a product, with all the data of its `MenuItem`. */
export function buildMenuItem(
  product: MenuProduct,
  products: MenuProduct[],
  byCategory: TradeUpGroups,
  byProduct: TradeUpGroups,
): MenuDisplayItem {
  const item = toMenuItem(product);
  const upsells = getMenuOutputAddons(product, products, byCategory, byProduct);
  return { ...item, ...toRow(product, item, upsells) };
}

/** The rows of the products in the sections of their categories; the rest apart. */
function arrange(
  categories: MenuFileCategory[],
  products: MenuProduct[],
  buildRow: (product: MenuProduct) => MenuDisplayItem,
) {
  const sections = initializeCategories(categories);
  const uncategorisedItems: MenuDisplayItem[] = [];
  for (const product of products) {
    const section = product.categoryId ? sections[product.categoryId] : undefined;
    (section?.data ?? uncategorisedItems).push(buildRow(product));
  }
  return { sortedMenu: getMenuInCategoryOrder(categories, sections), uncategorisedItems };
}

/** Arranges the menu of the current order mode. */
export function buildActiveMenu(stored: StoredMenu): ActiveMenu {
  const now = new Date().toISOString();
  const menu = stored.menu ?? { channel: '', menuUrl: '', lastModifiedDate: now };
  const items = stored.items ?? [];
  const categories = stored.categories ?? [];
  const tradeups = stored.tradeups ?? { categoryTradeups: [], productTradeups: [] };

  const byCategory = groupTradeUpsByCategory(tradeups);
  const byProduct = groupTradeUpsByProduct(tradeups);
  return {
    ...arrange(categories, items, (product) =>
      buildMenuItem(product, items, byCategory, byProduct),
    ),
    items,
    tradeups,
    lastModifiedDate: menu.lastModifiedDate,
    lastFetched: stored.lastFetched ?? { client: now, server: now },
    menu,
    categories,
  };
}

/**
 * Arranges a menu that was just loaded for the global store. There rows carry no data of `MenuItem`,
 * and a product whose category is missing has none.
 */
export function buildV10Menu(menu: RestaurantMenu, modeType: ModeType): V10Menu {
  const { categories, items, tradeups = {}, lastFetched } = menu;
  const byCategory = groupTradeUpsByCategory(tradeups);
  const byProduct = groupTradeUpsByProduct(tradeups);
  const categoryIds = new Set(categories.map(({ categoryId }) => categoryId));
  const listed = items.filter(({ categoryId }) => !categoryId || categoryIds.has(categoryId));

  const { sortedMenu, uncategorisedItems } = arrange(categories, listed, (product) => {
    const upsells = getMenuOutputAddons(product, items, byCategory, byProduct);
    return toRow(product, toMenuItem(product), upsells);
  });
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
