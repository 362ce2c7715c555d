import { findDisruptiveValues } from '#/menu/disruptiveItems';
import type { RecentOrderSummary } from '#/orders/orderRecords';
import { orderStatusPredicates } from '#/orders/recent/liveOrderRules';
import { findProductsToCollect } from '#/orderState/activeMenu';

/**
 * Adds the rules of an order's disruptive items while its own menu is there. Another restaurant may
 * lack them, or sell them at other times.
 */
export function withDisruptiveValues(order: RecentOrderSummary): RecentOrderSummary {
  // Nobody checks a delivery in, so it is never too late.
  if (orderStatusPredicates.isDeliveryModeType(order.modeType)) {
    return { ...order, disruptiveValues: [] };
  }
  const menu = findProductsToCollect(order.refid);
  return menu ? { ...order, disruptiveValues: findDisruptiveValues(order, menu) } : order;
}
