import { useState } from 'react';

import { useConfig } from '#/core/config/ConfigProvider';
import type { MenuProduct } from '#/menu/menuTypes';
import { useV10MenuAdapter } from '#/menu/useV10Menu';
import type { V10Menu } from '#/menu/V10Menu';
import type { ProductRouteParams } from '#/navigation/routeParams';

/** What the menu offers along with a product. An offer may have extras of its own only. */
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

/** What is offered along with the product, from when its page opens. A line being edited is offered nothing. */
export function useUpsellsForProduct({ posItemId, isOffer, basketItemKey }: ProductRouteParams) {
  const { isUpsellsEnabled, isAddonsForOffersEnabled, enableDisruptiveItems } = useConfig();
  const menu = useV10MenuAdapter();
  const isAsked = isUpsellsEnabled && basketItemKey === undefined;

  function find() {
    if (!isAsked) return [];
    // No basket with what is sold only at certain times can be paid while that is switched off.
    const products = menu.products.filter(
      ({ disruptiveValue }) => enableDisruptiveItems || !disruptiveValue,
    );
    const hasOwnOnly = Boolean(isOffer && isAddonsForOffersEnabled);
    return findUpsells({ ...menu, products }, String(posItemId), hasOwnOnly);
  }
  const [found, setFound] = useState(() => ({ isAsked, upsells: find() }));
  // Not with the menu: the list must hold still while somebody chooses from it.
  if (found.isAsked !== isAsked) setFound({ isAsked, upsells: find() });
  return found.upsells;
}
