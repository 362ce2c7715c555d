import type { MenuProduct } from '#/menu/menuTypes';
import type { BasketItemConfig } from '#/menu/product/BasketItemConfig';
import { defaultCustomisation, toBasketConfig } from '#/menu/product/customisation';
import { MenuItem } from '#/menu/product/MenuItem';

type ProductLine = { item: MenuItem; config: BasketItemConfig };

/** A product as it comes, ready for the basket; nothing for one without a price on the menu. */
export function toBasketLine(product: MenuProduct, quantity = 1): ProductLine | undefined {
  const item = new MenuItem(product);
  const price = item.getDefaultListPrice();
  if (typeof price !== 'number') return undefined;
  const config = toBasketConfig(item, defaultCustomisation(item, 1, quantity));
  return { item, config: { ...config, price } };
}
