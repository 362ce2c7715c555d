import type { PlacedOrder } from './data/orders';
import { isDelivery } from '#/orderState/orderTypes';

/** State of an order from its creation until it is paid; no list shows it. */
export const UNPAID = 'Draft';

/** The bank has reserved the money: from now on the order is on its way to the kitchen. */
export function markPaid(order: PlacedOrder) {
  order.customerStatus = 'Pending';
  if (isDelivery(order.modeType)) order.deliveryStatus = 'Pending';
}
