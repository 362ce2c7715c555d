import { isRecord } from '#/core/utils/isRecord';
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
