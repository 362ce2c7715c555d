import type { MenuProduct, TradeUpItem, TradeUps } from '#/menu/menuTypes';
import type { TradeUpGroup } from '#/menu/V10Menu';

/** The upsells of each category or product, by its id. */
type TradeUpGroups = Map<number, TradeUpGroup>;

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

/** The `posItemId`s of the upsells that a product has from its category. */
export function getCategoryTradeUpsForItem(
  { categoryId, posItemId }: MenuProduct,
  byCategory: TradeUpGroups,
): number[] {
  const offered = categoryId ? byCategory.get(categoryId) : undefined;
  return offered && !offered.excludes.has(Number(posItemId)) ? [...offered.tradeUpItems] : [];
}

/** The `posItemId`s of the upsells that only this product has. */
export function getProductTradeUpsForItem(
  { posItemId }: MenuProduct,
  byProduct: TradeUpGroups,
): number[] {
  return [...(byProduct.get(Number(posItemId))?.tradeUpItems ?? [])];
}

/** The upsells of a product, each once. */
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
