import { logError } from '#/core/logging/logger';
import { readMemberId } from '#/core/member/readMemberId';
import { workInTab } from '#/core/platform/app/tabWork';
import { closePaymentSheet } from '#/core/platform/payment/cardGateway';
import { delay } from '#/core/time/delay';
import { withTimeLimit } from '#/core/time/withTimeLimit';
import { getStatusTime } from '#/orders/inDoubt/awaitOrderStatus';
import { findCollectFate } from '#/orders/inDoubt/collectStatus';
import { findDeliveryFate, readDeliveryStatus } from '#/orders/inDoubt/deliveryStatus';
import type { OrderFate } from '#/orders/inDoubt/orderFate';
import {
  beginDoubt,
  changeDoubt,
  findOrderInDoubt,
  isBasketOf,
  judgeDoubt,
  settleOrder,
  useOrdersInDoubtStore,
} from '#/orders/inDoubt/orderInDoubt';
import type { OrderInDoubt, Verdict } from '#/orders/inDoubt/orderInDoubt';
import { getOrderStatus } from '#/orders/orderCalls';
import { MODE_TYPE } from '#/orderState/orderTypes';
import { PaymentError, PaymentErrorCode } from '#/payments/PaymentError';
import { useVexaDeliveryGraphQLClient } from '#/restaurants/deliveryService/VexaDeliveryProvider';

/** What became of the last order, for a press on the pay button. */
export type LastOrderOutcome =
  /** No order is in the way: make a new one. */
  | { state: 'settled' }
  /** The customer has that order: show its success, and make no other. */
  | { state: 'accepted'; order: OrderInDoubt; isBasketUnchanged: boolean }
  /** The restaurant may still take it: make no other order. */
  | { state: 'undecided' }
  /** Nobody answered: make no other order. */
  | { state: 'unknown' };

/** Keeps one meal from being paid for twice. */
export function useOrderInDoubt() {
  const client = useVexaDeliveryGraphQLClient();

  async function askFor(lastOrder: OrderInDoubt): Promise<OrderFate> {
    const { webordernumber: webOrderNumber, order } = lastOrder;
    if (order.modeType === MODE_TYPE.DELIVERY) {
      return findDeliveryFate(await readDeliveryStatus(client, webOrderNumber));
    }
    const externalUserId = readMemberId();
    return findCollectFate(await getOrderStatus({ externalUserId, webOrderNumber }));
  }

  /** Asks the services once about an order in doubt. */
  async function lookAfter(order: OrderInDoubt): Promise<Verdict> {
    const question = withTimeLimit(askFor(order), getStatusTime('timeout'));
    const fate = await question.catch(() => 'unknown' as const);
    // An order on its way is paid, whatever the gateway has said.
    const reservation = fate === 'on its way' ? 'made' : order.reservation;
    // The phone's clock may have been put back.
    const since = Math.min(order.since, Date.now());
    if (reservation !== order.reservation || since !== order.since) {
      changeDoubt(order.webordernumber, { reservation, since });
    }
    return judgeDoubt({ reservation, since }, fate);
  }

  /** Whether a payment without success has ended without a reservation of the money. */
  async function isOver(order: OrderInDoubt, { code, reservation }: PaymentError) {
    if (reservation === 'none') {
      settleOrder(order.webordernumber);
      return true;
    }
    const isUnlikely =
      code === PaymentErrorCode.UserCancelled ||
      // The gateway can give up on a payment that the bank has made.
      (reservation === 'unlikely' && (await askFor(order).catch(() => null)) === 'unpaid');
    if (isUnlikely) changeDoubt(order.webordernumber, { reservation: 'unlikely' });
    return isUnlikely;
  }

  /**
   * Pays an order. True when the bank has reserved the money; false when nobody knows, and only the
   * order's status can tell.
   */
  async function payOrder(order: OrderInDoubt, pay: () => Promise<void>): Promise<boolean> {
    const { webordernumber } = order;
    const isOvertaken = () => findOrderInDoubt()?.webordernumber !== webordernumber;
    beginDoubt(order);
    // Another tab may put an order of its own in this one's place; only that one may then be paid.
    const endWatch = useOrdersInDoubtStore.subscribe(() => isOvertaken() && closePaymentSheet());
    try {
      await workInTab(webordernumber, pay);
      // The bank has paid this order all the same: now the other tab's must not be paid.
      if (findOrderInDoubt() && isOvertaken()) beginDoubt(order);
      changeDoubt(webordernumber, { reservation: 'made', since: Date.now() });
      return true;
    } catch (error) {
      // The customer may have taken long over the gateway's sheet.
      changeDoubt(webordernumber, { since: Date.now() });
      if (!(error instanceof PaymentError)) throw error;
      if (await isOver(order, error)) throw error;
      logError(error);
      return false;
    } finally {
      endWatch();
    }
  }

  /** Finds out what became of the member's last order; await this before a new one is created. */
  async function checkLastOrder(): Promise<LastOrderOutcome> {
    const order = findOrderInDoubt();
    if (!order) return { state: 'settled' };
    const verdict = await lookAfter(order);
    switch (verdict) {
      case 'too early':
        await delay(getStatusTime('interval'));
        return checkLastOrder();
      case 'taken':
        return { state: 'accepted', order, isBasketUnchanged: isBasketOf(order) };
      case 'on its way':
        return { state: 'undecided' };
      case 'unknown':
        return { state: 'unknown' };
      default:
        settleOrder(order.webordernumber);
        return { state: 'settled' };
    }
  }

  return { lookAfter, payOrder, checkLastOrder };
}
