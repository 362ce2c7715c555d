import { addItemToBasket } from '#/basket/basketOperations';
import type { BasketMenuItem } from '#/basket/basketTypes';
import { store } from '#/core/globalStore/store';
import type { MenuProduct } from '#/menu/menuTypes';
import type { BasketItemConfig } from '#/menu/product/BasketItemConfig';
import { defaultCustomisation, toBasketConfig } from '#/menu/product/customisation';
import { MenuItem } from '#/menu/product/MenuItem';
import { getProductByPosItemId } from '#/menu/productLookup';
import { getActiveMenuItemsAdapter } from '#/orderState/activeMenu';
import { menuSlice } from '#/orderState/oneMenu/menuSlice';

/** Makes these products the menu of the global store. */
export function sell(items: MenuProduct[]) {
  const menu = { channel: '', lastModifiedDate: '', menuUrl: '' };
  store.dispatch(menuSlice.setActiveMenu({ items, categories: [], menu }));
}

type Changes = { item?: Partial<BasketMenuItem>; config?: Partial<BasketItemConfig> };

/** Puts a product of the menu into the basket as it comes, save for the changes. */
export function addProduct(posItemId: number, quantity = 1, { item, config }: Changes = {}) {
  const record = getProductByPosItemId(getActiveMenuItemsAdapter(), posItemId);
  if (!record) throw new Error(`${posItemId} is not on the menu`);
  const product = new MenuItem(record);
  const level = config?.level ?? 1;
  addItemToBasket(product.copyWith({ ...item }), {
    ...toBasketConfig(product, defaultCustomisation(product, level, quantity)),
    ...config,
  });
}
