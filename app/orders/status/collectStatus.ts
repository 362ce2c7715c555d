import { EnvUtils } from '#/core/config/EnvUtils';
import type { OrderStatusResponse } from '#/orders/orderRecords';
import type { OrderOutcome } from '#/orders/status/orderOutcome';

type StatusName =
  'cancelled' | 'collected' | 'draft' | 'failed' | 'injected' | 'recalled' | 'recalling';

/** What became of an order to collect that was to be paid. */
export function findCollectOutcome({ customerStatus }: OrderStatusResponse): OrderOutcome {
  const isAnyOf = (...names: StatusName[]) =>
    names.some((name) => EnvUtils.getEnvParam(`orderStatus.${name}`) === customerStatus);
  if (isAnyOf('draft')) return 'draft';
  if (isAnyOf('injected')) return 'taken';
  if (isAnyOf('recalling', 'recalled', 'collected')) return 'handed over';
  return isAnyOf('failed', 'cancelled') ? 'failed' : 'on its way';
}
