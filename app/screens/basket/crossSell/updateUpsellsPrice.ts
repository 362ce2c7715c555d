import { isRecord } from '#/core/records/isRecord';
import type { ShownSection } from '#/ordering/menuSections';

/** A product of the cross-sell, as marketing describes it. */
export type CrossSellProduct = {
  posItemId: string;
  name: string;
  description?: string;
  imagePath?: string;
};

const isTextOrNothing = (value: unknown) => value == null || typeof value === 'string';

/** Whether an entry that marketing wrote can be shown. */
export const isCrossSellProduct = (entry: unknown): entry is CrossSellProduct =>
  isRecord(entry) &&
  typeof entry.posItemId === 'string' &&
  typeof entry.name === 'string' &&
  isTextOrNothing(entry.description) &&
  isTextOrNothing(entry.imagePath);

/** The products that the menu sells, with the price and the allergens of the menu. */
export function updateUpsellsPrice(sections: ShownSection[], products: CrossSellProduct[]) {
  const rows = new Map(
    sections.flatMap(({ data }) => data).map((row) => [row.posItemId, row] as const),
  );
  return products.flatMap((product) => {
    const row = rows.get(product.posItemId);
    if (!row || !('price' in row) || !row.price) return [];
    return { ...product, price: row.price, description: row.description ?? product.description };
  });
}
