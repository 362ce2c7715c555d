import { useState } from 'react';

import { addItemToBasket, getItemIdOnMenu } from '#/basket/basketOperations';
import { useConfig } from '#/core/config/ConfigProvider';
import { useDisruptiveItems } from '#/menu/useDisruptiveItems';
import { useV10MenuAdapter } from '#/menu/useV10Menu';
import { AddItemToBasket } from '#/orders/AddItemToBasket';
import type { OrderLine, RecentOrderEntry, RecentOrderSummary } from '#/orders/orderRecords';
import { useLastOrder } from '#/orders/useLastOrder';

type PendingLine = { key: string; line: OrderLine };

/** Offers the last order that can be made once more, and puts its products into the basket. */
export function useReorder(pastOrders: RecentOrderEntry[]) {
  const { products } = useV10MenuAdapter();
  const { bagTaxPosItemIds, foundationPosItemId } = useConfig();
  const { isItemDisruptive } = useDisruptiveItems();
  const { isItemInMenu } = useLastOrder();
  const [reorders, setReorders] = useState(0);
  const [pending, setPending] = useState<PendingLine[]>([]);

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
   * The lines as the menu sells them. The basket works deposits and promotions out by itself, so it
   * would charge the former twice and grant the latter twice; bag and donation are asked for anew.
   */
  function toProducts(lines: OrderLine[]): OrderLine[] {
    const unsold = new Set([
      ...[...bagTaxPosItemIds, foundationPosItemId].map(String),
      ...products.filter(({ price }) => Number(price) === 0).map(({ posItemId }) => posItemId),
      ...products.map(({ drsPosItemId }) => drsPosItemId),
    ]);
    return lines
      .filter(({ posItemId }) => !unsold.has(String(posItemId)))
      .map((line) => ({ ...line, posItemId: getItemIdOnMenu(line.posItemId) }));
  }

  /** Whether the menu lists the product: what only an offer or a promotion sells has no category. */
  const isListed = ({ posItemId }: OrderLine) =>
    products.some((each) => each.posItemId === String(posItemId) && each.categoryId !== undefined);

  function getRecentOrder(): RecentOrderSummary | null {
    const last = pastOrders.find(
      ({ order: { items, cancelled, modeType } }) =>
        items?.length && !hasDisruptiveItem(items) && !cancelled && modeType !== 'Delivery',
    )?.order;
    const lines = toProducts(last?.items ?? []);
    const canBeSold = lines.length > 0 && lines.every(isItemInMenu) && lines.every(isListed);
    return last && canBeSold ? last : null;
  }

  function addReorderItemsToBasket() {
    const lines = toProducts(getRecentOrder()?.items ?? []);
    // By position, since an order may hold a product twice; what an earlier try left is replaced.
    setPending(lines.map((line, position) => ({ key: `${reorders}:${position}`, line })));
    setReorders(reorders + 1);
  }

  const componentItems = pending.map(({ key, line }) => (
    <AddItemToBasket
      key={key}
      item={line}
      quantity={Number(line.quantity)}
      addBasketItem={({ menuItem, config }) => {
        addItemToBasket(menuItem, config);
        setPending((others) => others.filter((other) => other.key !== key));
      }}
    />
  ));

  return { hasDisruptiveItem, getRecentOrder, addReorderItemsToBasket, componentItems };
}
