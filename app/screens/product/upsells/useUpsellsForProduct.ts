import { useConfig } from '#/core/config/ConfigProvider';
import type { MenuProduct } from '#/menu/menuTypes';
import { useIsSoldAt } from '#/menu/useIsSoldAt';
import type { V10Menu } from '#/menu/V10Menu';
import type { ProductRouteParams } from '#/navigation/routeParams';
import { useV10MenuAdapter } from '#/orderState/activeMenuHooks';

/** The upsells of a product; with `hasOwnOnly`, not those of its category. */
export function findUpsells(
  { products, uncategorisedItems = [], menuData = [] }: V10Menu,
  posItemId: string,
  hasOwnOnly: boolean,
): MenuProduct[] {
  const onMenu = new Set(products.map((product) => product.posItemId));
  const isProduct = (row: { posItemId: string }) => row.posItemId === posItemId;
  const sold = (upsells: MenuProduct[] = []) =>
    upsells.filter((upsell) => onMenu.has(upsell.posItemId));

  const own = sold(uncategorisedItems.find(isProduct)?.upsells);
  if (hasOwnOnly || own.length > 0) return own;
  const rows = menuData.flatMap(({ data }) => data);
  return sold(rows.find((row) => isProduct(row) && row.upsells)?.upsells);
}

/** Finds the upsells that can be offered at a time: none for a line that is being edited. */
export function useUpsellsForProduct({ posItemId, isOffer, basketItemKey }: ProductRouteParams) {
  const { isUpsellsEnabled, isAddonsForOffersEnabled } = useConfig();
  const menu = useV10MenuAdapter();
  const isSoldAt = useIsSoldAt();

  return function findUpsellsAt(now: number): MenuProduct[] {
    if (!isUpsellsEnabled || basketItemKey !== undefined) return [];
    const products = menu.products.filter((product) => isSoldAt(product, now));
    const hasOwnOnly = Boolean(isOffer && isAddonsForOffersEnabled);
    return findUpsells({ ...menu, products }, String(posItemId), hasOwnOnly);
  };
}
