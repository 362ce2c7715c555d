import type { MenuProduct, TradeUpItem, TradeUps } from '#/menu/menuTypes';
import type { TradeUpGroup } from '#/menu/V10Menu';

/** What is offered along with a category's products, or with one till item, by its id. */
export type TradeUpGroups = Map<number, TradeUpGroup>;

type TradeUp = {
  keys: number[];
  tradeUpItems?: TradeUpItem[] | null;
  itemsToExclude?: number[] | null;
};

function group(tradeUps: TradeUp[]): TradeUpGroups {
  const groups: TradeUpGroups = new Map();
  for (const { keys, tradeUpItems, itemsToExclude } of tradeUps) {
    const singles = (tradeUpItems ?? []).filter(({ type }) => type === 'Single');
    for (const key of keys) {
      const known = groups.get(key) ?? { tradeUpItems: new Set(), excludes: new Set() };
      groups.set(key, known);
      singles.forEach(({ productId }) => known.tradeUpItems.add(productId));
      itemsToExclude?.forEach((posItemId) => known.excludes.add(posItemId));
    }
  }
  return groups;
}

export function groupTradeUpsByCategory({ categoryTradeups }: TradeUps): TradeUpGroups {
  return group((categoryTradeups ?? []).map((each) => ({ ...each, keys: each.categories })));
}

export function groupTradeUpsByProduct({ productTradeups }: TradeUps): TradeUpGroups {
  return group((productTradeups ?? []).map((each) => ({ ...each, keys: each.products })));
}

/** The till items that a product's category offers with it. */
export function getCategoryTradeUpsForItem(
  { categoryId, posItemId }: MenuProduct,
  byCategory: TradeUpGroups,
): number[] {
  const offered = categoryId ? byCategory.get(categoryId) : undefined;
  return offered && !offered.excludes.has(Number(posItemId)) ? [...offered.tradeUpItems] : [];
}

/** The till items that are offered with just this product. */
export function getProductTradeUpsForItem(
  { posItemId }: MenuProduct,
  byProduct: TradeUpGroups,
): number[] {
  return [...(byProduct.get(Number(posItemId))?.tradeUpItems ?? [])];
}

/** The products that are offered along with a product, each once. */
export function getMenuOutputAddons(
  product: MenuProduct,
  products: MenuProduct[],
  byCategory: TradeUpGroups,
  byProduct: TradeUpGroups,
): MenuProduct[] {
  const offered = [
    ...getCategoryTradeUpsForItem(product, byCategory),
    ...getProductTradeUpsForItem(product, byProduct),
  ].map(String);
  return [...new Set(offered)].flatMap(
    (id) => products.find(({ posItemId }) => posItemId === id) ?? [],
  );
}
