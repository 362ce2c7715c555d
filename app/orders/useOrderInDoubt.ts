import { store } from '#/core/globalStore/store';
import { getUser } from '#/core/member/userSlice';
import { isCollectOrderTaken, judgeCollectStatus } from '#/orders/collectStatus';
import { judgeDeliveryStatus, readDeliveryStatus } from '#/orders/deliveryStatus';
import { getOrderStatus } from '#/orders/orderCalls';
import { findOrderInDoubt, forgetOrderInDoubt } from '#/orders/orderInDoubt';
import type { OrderInDoubt } from '#/orders/orderInDoubt';
import { useVexaDeliveryGraphQLClient } from '#/restaurants/VexaDeliveryProvider';

/** What a pay press has to do about the order before it. */
export type LastOrderOutcome =
  /** Nothing: a new order is due. */
  | { state: 'settled' }
  /** The customer has that order: show its success, and make no other. */
  | { state: 'accepted'; order: OrderInDoubt; isBasketUnchanged: boolean }
  /** Nobody can say: make no other order. */
  | { state: 'unknown' };

/** Keeps a second press from selling the same meal twice. */
export function useOrderInDoubt() {
  const client = useVexaDeliveryGraphQLClient();

  async function askFor({ modeType, webOrderNumber }: OrderInDoubt) {
    if (modeType === 'Delivery') {
      return judgeDeliveryStatus(await readDeliveryStatus(client, webOrderNumber));
    }
    const externalUserId = getUser(store.getState())?.externaluserid;
    const answer = await getOrderStatus({ externalUserId, webOrderNumber });
    return isCollectOrderTaken(answer) ? 'success' : judgeCollectStatus(answer);
  }

  /** Asks once what became of the member's last order; to be awaited before anything is created. */
  async function checkLastOrder(): Promise<LastOrderOutcome> {
    const lastOrder = findOrderInDoubt();
    if (!lastOrder) return { state: 'settled' };
    try {
      const verdict = await askFor(lastOrder.order);
      if (verdict) forgetOrderInDoubt(lastOrder.order.webOrderNumber);
      return verdict === 'success' ? { state: 'accepted', ...lastOrder } : { state: 'settled' };
    } catch {
      return { state: 'unknown' };
    }
  }

  return { checkLastOrder };
}
