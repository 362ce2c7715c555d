import { EnvUtils } from '#/core/config/EnvUtils';
import { isApiFailure } from '#/core/rest/ApiResult';
import { getOrderStatus, loadRecents } from '#/orders/orderCalls';
import type { RecentOrderSummary } from '#/orders/orderRecords';
import type { OrderOutcome } from '#/orders/status/orderOutcome';

type StatusName =
  'cancelled' | 'collected' | 'draft' | 'failed' | 'injected' | 'recalled' | 'recalling';

/** What became of an order to collect that was to be paid. */
export function findCollectOutcome({
  customerStatus,
}: Pick<RecentOrderSummary, 'customerStatus'>): OrderOutcome {
  const isAnyOf = (...names: StatusName[]) =>
    names.some((name) => EnvUtils.getEnvParam(`orderStatus.${name}`) === customerStatus);
  if (isAnyOf('draft')) return 'draft';
  if (isAnyOf('injected')) return 'taken';
  if (isAnyOf('recalling', 'recalled', 'collected')) return 'handed over';
  return isAnyOf('failed', 'cancelled') ? 'failed' : 'on its way';
}

/** Asks what became of an order to collect; the list of orders tells more where its status fails. */
export async function readCollectOutcome(
  externalUserId: string,
  webOrderNumber: string,
): Promise<OrderOutcome | undefined> {
  try {
    return findCollectOutcome(await getOrderStatus({ externalUserId, webOrderNumber }));
  } catch (error) {
    const { records } = (await loadRecents(externalUserId)) ?? {};
    const listed = records?.find(({ webordernumber }) => webordernumber === webOrderNumber);
    // Nothing else in the list is certain enough to end a payment.
    if (listed) return findCollectOutcome(listed) === 'taken' ? 'taken' : undefined;
    // Neither knows it: the services may delete an order that was never paid.
    return records && isApiFailure(error) && error.status === 404 ? 'draft' : undefined;
  }
}
