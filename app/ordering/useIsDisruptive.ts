import type { MenuId } from '#/menu/menuTypes';
import { isPromotionRow } from '#/ordering/menuSections';
import type { MenuRow } from '#/ordering/menuSections';
import { useV10MenuAdapter } from '#/orderState/activeMenuHooks';

/**
 * Tells which rows are disruptive items. The function stays the same as long as the menu does, so
 * that other rows needn't be drawn anew as time goes by.
 */
export function useIsDisruptive() {
  const { products } = useV10MenuAdapter();
  const ids = new Set<MenuId | null | undefined>(
    products.filter(({ disruptiveValue }) => disruptiveValue).map(({ productId }) => productId),
  );
  return (row: MenuRow) => !isPromotionRow(row) && ids.has(row.productId);
}
