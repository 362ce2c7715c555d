import { EnvUtils } from '#/core/config/EnvUtils';
import { toOutcome } from '#/orders/status/orderOutcome';
import type { OrderOutcome } from '#/orders/status/orderOutcome';
import type { OrderStatusResponse } from '#/orders/orderRecords';

type StatusName =
  'cancelled' | 'collected' | 'draft' | 'failed' | 'injected' | 'recalled' | 'recalling';

/** Whether a status is one of those that the settings name. */
const isAnyOf = (status: string, names: StatusName[]) =>
  names.some((name) => EnvUtils.getEnvParam(`orderStatus.${name}`) === status);

/** Whether a status says that the restaurant took a paid order; undefined while that is open. */
export function judgeCollectStatus({ customerStatus }: OrderStatusResponse) {
  if (isAnyOf(customerStatus, ['failed', 'cancelled'])) return 'failure';
  return isAnyOf(customerStatus, ['injected', 'recalled']) ? 'success' : undefined;
}

/** What became of an order that was to be paid. */
export function findCollectOutcome(answer: OrderStatusResponse): OrderOutcome {
  const { customerStatus } = answer;
  if (isAnyOf(customerStatus, ['recalling', 'recalled', 'collected'])) return 'handed over';
  if (isAnyOf(customerStatus, ['draft'])) return 'draft';
  return toOutcome(judgeCollectStatus(answer));
}
