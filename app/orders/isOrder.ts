import { isRecord } from '#/core/records/isRecord';
import { areValidRecords, validRecords } from '#/core/records/validRecords';
import type { RecentOrderSummary } from '#/orders/orderRecords';

/** Whether a record from outside can be kept and shown as an order. */
export function isOrder(value: unknown): value is RecentOrderSummary {
  return (
    isRecord(value) &&
    typeof value.webordernumber === 'string' &&
    isRecord(value.payment) &&
    (value.items == null || Array.isArray(value.items))
  );
}

/** The order without the lines that can't be shown. */
export function withValidItems(order: RecentOrderSummary): RecentOrderSummary {
  if (!order.items) return order;
  const items = validRecords(
    'lines of an order',
    order.items,
    ({ modifiers, components }) =>
      areValidRecords(modifiers) &&
      areValidRecords(components, (component) => areValidRecords(component.modifiers)),
  );
  return { ...order, items };
}
