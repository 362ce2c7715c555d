import { addItemToBasket, getItemIdOnMenu } from '#/basket/basketOperations';
import { useConfig } from '#/core/config/ConfigProvider';
import type { MenuProduct } from '#/menu/menuTypes';
import { MenuItem } from '#/menu/product/MenuItem';
import { getProductByPosItemId } from '#/menu/productLookup';
import { useDisruptiveItems } from '#/menu/useDisruptiveItems';
import type { OrderLine, RecentOrderEntry, RecentOrderSummary } from '#/orders/orderRecords';
import { orderStatusPredicates } from '#/orders/recent/liveOrderRules';
import { toOrderedLine } from '#/orders/recent/orderedLine';
import { useLastOrder } from '#/orders/recent/useLastOrder';
import { getActiveMenuItemsAdapter, loadProductsToCollect } from '#/orderState/activeMenu';
import { useV10MenuAdapter } from '#/orderState/activeMenuHooks';

/** A line's product on a menu; the price of a meal is that without its components. */
function findOnMenu(menu: MenuProduct[], { posItemId }: OrderLine) {
  const product = getProductByPosItemId(menu, posItemId);
  return product && { ...product, price: new MenuItem({ ...product }).getBasePrice() };
}

/** Whether a menu lists the product: what only an offer or a promotion sells has no category. */
function isSoldOn(menu: MenuProduct[], line: OrderLine): boolean {
  const product = findOnMenu(menu, line);
  return product?.categoryId !== undefined && Number(product.price) > 0;
}

/** Offers the last order that can be made once more, and puts its products into the basket. */
export function useReorder(pastOrders: RecentOrderEntry[]) {
  const { products } = useV10MenuAdapter();
  const { bagTaxPosItemIds, foundationPosItemId } = useConfig();
  const { isItemDisruptive } = useDisruptiveItems();
  const { isItemInMenu } = useLastOrder();

  function hasDisruptiveItem(lines: OrderLine[]): boolean {
    return lines.some(({ posItemId, type }) => {
      const product = products.find(
        (each) => each.posItemId === String(posItemId) && (type !== 'Meal' || each.type === 'Meal'),
      );
      return product?.productId !== undefined && isItemDisruptive(product.productId);
    });
  }

  /**
   * An order's products under their own ids, without its charges and gifts: the basket adds
   * deposits and promotions by itself, and asks for the bag and the donation anew.
   */
  function toProducts(lines: OrderLine[], menu: MenuProduct[]): OrderLine[] {
    const unsold = new Set([
      ...[...bagTaxPosItemIds, foundationPosItemId].map(String),
      ...menu.map(({ drsPosItemId }) => drsPosItemId),
    ]);
    return lines
      .filter((line) => !unsold.has(String(line.posItemId)) && findOnMenu(menu, line)?.price !== 0)
      .map((line) => ({ ...line, posItemId: getItemIdOnMenu(line.posItemId) }));
  }

  function getRecentOrder(): RecentOrderSummary | null {
    const last = pastOrders.find(
      ({ order: { items, cancelled, modeType } }) =>
        items?.length &&
        !hasDisruptiveItem(items) &&
        !cancelled &&
        !orderStatusPredicates.isDeliveryModeType(modeType),
    )?.order;
    const lines = toProducts(last?.items ?? [], products);
    const canBeSold =
      lines.length > 0 && lines.every((line) => isItemInMenu(line) && isSoldOn(products, line));
    return last && canBeSold ? last : null;
  }

  /** The order's lines on a menu, and the first line that the menu lacks. */
  function lookUp(menu: MenuProduct[]) {
    const lines = toProducts(getRecentOrder()?.items ?? [], menu);
    return { lines, missing: lines.find((line) => !isSoldOn(menu, line)) };
  }

  /** The first line that can't be collected at a restaurant; ask before a delivery is given up. */
  async function findMissingToCollect(refid: string): Promise<OrderLine | undefined> {
    return lookUp(await loadProductsToCollect(refid)).missing;
  }

  /** Adds the last order's products. If the menu lacks one, adds none and returns that line. */
  function addReorderItemsToBasket(): OrderLine | undefined {
    // Not the menu of the last drawing: giving up a delivery for a collection has just changed it.
    const menu = getActiveMenuItemsAdapter() ?? [];
    const { lines, missing } = lookUp(menu);
    if (missing) return missing;
    for (const { item, config } of lines.flatMap((line) => toOrderedLine(line, menu) ?? [])) {
      addItemToBasket(item, config);
    }
    return undefined;
  }

  return {
    hasDisruptiveItem,
    getRecentOrder,
    findMissingToCollect,
    addReorderItemsToBasket,
  };
}
