import type { MenuProduct } from '#/menu/menuTypes';
import type { OrderLine } from '#/orders/orderRecords';
import { useV10MenuAdapter } from '#/orderState/activeMenuHooks';

const prefixes = new Map([
  ['Meal', 'MI'],
  ['Single', 'SI'],
]);

const soldItem = /(MI|SI)-[A-Z]{2}-compris-(\d+)/;

/** A menu key without the part that differs from menu to menu: "MI-1501". */
function readItemKey({ objectKey }: MenuProduct): string | undefined {
  const found = soldItem.exec(objectKey);
  return found ? `${found[1]}-${found[2]}` : undefined;
}

/** Tells whether the active menu still has what a past order holds. */
export function useLastOrder() {
  const { products } = useV10MenuAdapter();
  const sold = new Set(products.map(readItemKey));

  function isItemInMenu({ type = '', posItemId, components }: OrderLine): boolean {
    return (
      sold.has(`${prefixes.get(type)}-${posItemId}`) &&
      (components ?? []).every((component) => sold.has(`SI-${component.posItemId}`))
    );
  }
  return { isItemInMenu };
}
