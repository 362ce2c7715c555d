import { addItemToBasket, getItemIdOnMenu } from '#/basket/basketOperations';
import { useConfig } from '#/core/config/ConfigProvider';
import { fetchMenu } from '#/menu/loading/loadMenu';
import type { MenuProduct } from '#/menu/menuTypes';
import { MenuItem } from '#/menu/product/MenuItem';
import { useDisruptiveItems } from '#/menu/useDisruptiveItems';
import type { OrderLine, RecentOrderEntry, RecentOrderSummary } from '#/orders/orderRecords';
import { toOrderedLine } from '#/orders/recent/orderedLine';
import { useLastOrder } from '#/orders/recent/useLastOrder';
import { getActiveMenuItemsAdapter, getProductByPosItemId } from '#/orderState/activeMenu';
import { useMenuStore } from '#/orderState/bothMenus/menuStore';
import { MODE_TYPE } from '#/orderState/orderTypes';
import { savesMenuState } from '#/orderState/savesMenuState';
import { useV10MenuAdapter } from '#/orderState/useV10Menu';

/** Whether a menu lists the product: what only an offer or a promotion sells has no category. */
function isSoldOn(menu: MenuProduct[], { posItemId }: OrderLine): boolean {
  const product = getProductByPosItemId(menu, posItemId);
  return (
    product?.categoryId !== undefined && Number(new MenuItem({ ...product }).getBasePrice()) > 0
  );
}

/** What a restaurant sells for collection, also while a delivery is on sale. */
async function loadCollectMenu(refid: string): Promise<MenuProduct[]> {
  if (savesMenuState()) return useMenuStore.getState().collectRestaurantMenu?.items ?? [];
  return (await fetchMenu(MODE_TYPE.COLLECT, refid, true)).items;
}

/** Offers the last order that can be made once more, and puts its products into the basket. */
export function useReorder(pastOrders: RecentOrderEntry[]) {
  const { products } = useV10MenuAdapter();
  const { bagTaxPosItemIds, foundationPosItemId } = useConfig();
  const { isItemDisruptive } = useDisruptiveItems();
  const { isItemInMenu } = useLastOrder();

  /** Whether one of the products is sold at certain times only. */
  function hasDisruptiveItem(lines: OrderLine[]): boolean {
    return lines.some(({ posItemId, type }) => {
      const product = products.find(
        (each) => each.posItemId === String(posItemId) && (type !== 'Meal' || each.type === 'Meal'),
      );
      return product?.productId !== undefined && isItemDisruptive(product.productId);
    });
  }

  /**
   * The lines as a menu sells them. The basket works deposits and promotions out by itself, so it
   * would charge the former twice and grant the latter twice; bag and donation are asked for anew.
   */
  function toProducts(lines: OrderLine[], menu: MenuProduct[]): OrderLine[] {
    const unsold = new Set([
      ...[...bagTaxPosItemIds, foundationPosItemId].map(String),
      ...menu.filter(({ price }) => Number(price) === 0).map(({ posItemId }) => posItemId),
      ...menu.map(({ drsPosItemId }) => drsPosItemId),
    ]);
    return lines
      .filter(({ posItemId }) => !unsold.has(String(posItemId)))
      .map((line) => ({ ...line, posItemId: getItemIdOnMenu(line.posItemId) }));
  }

  function getRecentOrder(): RecentOrderSummary | null {
    const last = pastOrders.find(
      ({ order: { items, cancelled, modeType } }) =>
        items?.length && !hasDisruptiveItem(items) && !cancelled && modeType !== 'Delivery',
    )?.order;
    const lines = toProducts(last?.items ?? [], products);
    const canBeSold =
      lines.length > 0 && lines.every((line) => isItemInMenu(line) && isSoldOn(products, line));
    return last && canBeSold ? last : null;
  }

  /** The order's lines on a menu, and the first that it lacks. */
  function lookUp(menu: MenuProduct[]) {
    const lines = toProducts(getRecentOrder()?.items ?? [], menu);
    return { lines, missing: lines.find((line) => !isSoldOn(menu, line)) };
  }

  /** A product that can't be collected at a restaurant; to be asked before a delivery is given up. */
  async function findMissingToCollect(refid: string): Promise<OrderLine | undefined> {
    return lookUp(await loadCollectMenu(refid)).missing;
  }

  /** Adds nothing when the menu of the moment lacks one of the products, and gives that one back. */
  function addReorderItemsToBasket(): OrderLine | undefined {
    // A delivery that has just become a collection has changed the menu since the last drawing.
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
