import { EnvUtils } from '#/core/config/EnvUtils';
import type { OrderStatusResponse } from '#/orders/orderRecords';

/** Whether a status is one of those that the settings name. */
const isAnyOf = (status: string, names: string[]) =>
  names.some((name) => EnvUtils.getEnvParam(`orderStatus.${name}`) === status);

/** What a status says about a paid order: whether the restaurant has it. */
export function judgeCollectStatus({ customerStatus }: OrderStatusResponse) {
  if (isAnyOf(customerStatus, ['failed', 'cancelled'])) return 'failure';
  return isAnyOf(customerStatus, ['injected', 'recalled']) ? 'success' : undefined;
}

/** Whether the restaurant has taken an order, though it may be further by now. */
export function isCollectOrderTaken({ customerStatus }: OrderStatusResponse): boolean {
  return isAnyOf(customerStatus, ['injected', 'recalling', 'recalled', 'collected']);
}
