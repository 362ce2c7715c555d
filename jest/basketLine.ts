import type { BasketItemEntry, BasketMenuItem } from '#/basket/basketTypes';
import { MenuItem } from '#/menu/product/MenuItem';

/** A line of the basket with a plain product, as the product page would hand it over. */
export function basketLine(
  posItemId: number,
  price: number,
  quantity = 1,
  changes: Partial<BasketMenuItem> = {},
): BasketItemEntry {
  const item = new MenuItem({
    name: `Product ${posItemId}`,
    type: 'Single',
    objectKey: `SI-AB-compris-${posItemId}`,
    posItemId: String(posItemId),
    price,
  });
  return {
    item: item.copyWith(changes),
    config: { price, level: 1, components: {}, modifiers: item.modifiers, quantity },
  };
}
