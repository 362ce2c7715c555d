import { readMemberId } from '#/core/member/readMemberId';
import { findCollectFate } from '#/orders/collectStatus';
import { findDeliveryFate, readDeliveryStatus } from '#/orders/deliveryStatus';
import { getOrderStatus } from '#/orders/orderCalls';
import type { OrderFate } from '#/orders/orderFate';
import { findOrderInDoubt, forgetOrderInDoubt } from '#/orders/orderInDoubt';
import type { OrderInDoubt } from '#/orders/orderInDoubt';
import { useVexaDeliveryGraphQLClient } from '#/restaurants/VexaDeliveryProvider';

/** What a pay press has to do about the order before it. */
export type LastOrderOutcome =
  /** Nothing: a new order is due. */
  | { state: 'settled' }
  /** The customer has that order: show its success, and make no other. */
  | { state: 'accepted'; order: OrderInDoubt; isBasketUnchanged: boolean }
  /** The restaurant may still take it: make no other order. */
  | { state: 'undecided' }
  /** Without an answer it may be anywhere: make no other order. */
  | { state: 'unknown' };

/** Keeps a second press from selling the same meal twice. */
export function useOrderInDoubt() {
  const client = useVexaDeliveryGraphQLClient();

  async function askFor({ modeType, webOrderNumber }: OrderInDoubt): Promise<OrderFate> {
    if (modeType === 'Delivery') {
      return findDeliveryFate(await readDeliveryStatus(client, webOrderNumber));
    }
    const externalUserId = readMemberId();
    return findCollectFate(await getOrderStatus({ externalUserId, webOrderNumber }));
  }

  /** Asks once what became of the member's last order; to be awaited before anything is created. */
  async function checkLastOrder(): Promise<LastOrderOutcome> {
    const lastOrder = findOrderInDoubt();
    if (!lastOrder) return { state: 'settled' };
    const { order, isBasketUnchanged, isReserved } = lastOrder;
    const fate = await askFor(order).catch(() => 'unknown' as const);
    switch (fate) {
      case 'taken':
        forgetOrderInDoubt(order.webOrderNumber);
        return { state: 'accepted', order, isBasketUnchanged };
      case 'failed':
        forgetOrderInDoubt(order.webOrderNumber);
        return { state: 'settled' };
      case 'unpaid':
        // The bank knows better than services that haven't heard of it yet.
        return { state: isReserved ? 'undecided' : 'settled' };
      case 'on its way':
        return { state: 'undecided' };
      case 'unknown':
        return { state: 'unknown' };
    }
  }

  return { checkLastOrder };
}
