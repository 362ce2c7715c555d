import type { BasketConfig, BasketItemEntry, BasketItems } from '#/basket/basketTypes';

export function findLine(items: BasketItems, basketItemKey: string): BasketItemEntry | undefined {
  for (const lines of items.values()) {
    const line = lines.get(basketItemKey);
    if (line) return line;
  }
  return undefined;
}

/** Adds up an amount of every line. */
export function sumLines(items: BasketItems, amountOf: (line: BasketItemEntry) => number): number {
  let sum = 0;
  for (const lines of items.values()) {
    for (const line of lines.values()) sum += amountOf(line);
  }
  return sum;
}

export const getLineTotal = ({ config }: BasketItemEntry) => config.price * config.quantity;

type Extras = Pick<BasketConfig, 'bagTaxPosItemIds' | 'foundationPosItemId'>;

/** Whether a line is something to eat or drink; bags and donations are lines, too. */
export const isFood = ({ item: { posItemId } }: BasketItemEntry, extras: Extras) =>
  posItemId !== extras.foundationPosItemId && !extras.bagTaxPosItemIds.includes(posItemId);

/** The product's own category, else the one from which it was added. */
export const getCategoryId = ({ item }: BasketItemEntry) =>
  item._source.categoryId ?? item.permutedCategoryId;

/** Puts a line behind those of the same product, or in the place that its key already has. */
export function putLine(
  items: BasketItems,
  basketItemKey: string,
  line: BasketItemEntry,
): BasketItems {
  const { posItemId } = line.item;
  return new Map(items).set(posItemId, new Map(items.get(posItemId)).set(basketItemKey, line));
}

/** Every line as `change` returns it, in the same order; a line without an answer goes. */
export function changeLines(
  items: BasketItems,
  change: (line: BasketItemEntry, basketItemKey: string) => BasketItemEntry | undefined,
): BasketItems {
  const changed: BasketItems = new Map();
  for (const [posItemId, lines] of items) {
    const kept = new Map<string, BasketItemEntry>();
    for (const [basketItemKey, line] of lines) {
      const next = change(line, basketItemKey);
      if (next) kept.set(basketItemKey, next);
    }
    if (kept.size > 0) changed.set(posItemId, kept);
  }
  return changed;
}
