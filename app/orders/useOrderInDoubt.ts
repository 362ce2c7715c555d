import { store } from '#/core/globalStore/store';
import { getUser } from '#/core/member/userSlice';
import { isCollectOrderTaken } from '#/orders/collectStatus';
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

  async function isAccepted({ modeType, webOrderNumber }: OrderInDoubt): Promise<boolean> {
    if (modeType === 'Delivery') {
      return judgeDeliveryStatus(await readDeliveryStatus(client, webOrderNumber)) === 'success';
    }
    const externalUserId = getUser(store.getState())?.externaluserid;
    return isCollectOrderTaken(await getOrderStatus({ externalUserId, webOrderNumber }));
  }

  /** Asks once what became of the member's last order; to be awaited before anything is created. */
  async function checkLastOrder(): Promise<LastOrderOutcome> {
    const lastOrder = findOrderInDoubt();
    if (!lastOrder) return { state: 'settled' };
    try {
      if (!(await isAccepted(lastOrder.order))) return { state: 'settled' };
    } catch {
      return { state: 'unknown' };
    }
    forgetOrderInDoubt(lastOrder.order.webOrderNumber);
    return { state: 'accepted', ...lastOrder };
  }

  return { checkLastOrder };
}
