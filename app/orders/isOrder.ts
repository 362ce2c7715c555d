import { isRecord } from '#/core/records/isRecord';
import { holdsRecords, soundRecords } from '#/core/records/soundRecords';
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
export function withSoundItems(order: RecentOrderSummary): RecentOrderSummary {
  if (!order.items) return order;
  const items = soundRecords(
    'lines of an order',
    order.items,
    ({ modifiers, components }) =>
      holdsRecords(modifiers) &&
      holdsRecords(components, (component) => holdsRecords(component.modifiers)),
  );
  return { ...order, items };
}
