import { addItemToBasket, resetBasketToDefault } from '#/basket/basketOperations';
import { toBasketLine } from '#/basket/lines/toBasketLine';
import { EnvUtils } from '#/core/config/EnvUtils';
import { convertSettingToNumber } from '#/core/config/settingConverters';
import type { MenuProduct } from '#/menu/menuTypes';
import { getActiveMenuItemsAdapter } from '#/orderState/activeMenu';
import { chooseTakeAway } from '#/orderState/activeOrderType';

/** The products of a menu whose numbers stand in a link's text, such as "[1001,1002]". */
export function findLinkedProducts(
  posItemIds: string,
  products: MenuProduct[] = getActiveMenuItemsAdapter() ?? [],
): MenuProduct[] {
  return (posItemIds.match(/\d+/g) ?? []).flatMap(
    // Products without a category are sold in offers only.
    (id) => products.find((each) => String(each.posItemId) === id && each.categoryId) ?? [],
  );
}

/** Replaces the basket's products with those of a link; false, with the basket as it was, for none. */
export function fillBasket(posItemIds: string): boolean {
  const most = convertSettingToNumber(EnvUtils.getEnvParam('ordering.maxQuantity'));
  const products = findLinkedProducts(posItemIds).slice(0, most);
  const lines = products.flatMap((product) => toBasketLine(product) ?? []);
  if (lines.length === 0) return false;

  resetBasketToDefault();
  chooseTakeAway();
  for (const { item, config } of lines) addItemToBasket(item, config);
  return true;
}
