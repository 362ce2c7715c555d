import { logError } from '#/core/logging/logger';
import { readMemberId } from '#/core/member/readMemberId';
import { withTabLock } from '#/core/platform/app/tabLock';
import { closePaymentSheet } from '#/core/platform/payment/cardGateway';
import { withTimeLimit } from '#/core/time/withTimeLimit';
import { getStatusTime } from '#/orders/status/awaitOrderStatus';
import { findCollectOutcome } from '#/orders/status/collectStatus';
import { findDeliveryOutcome, readDeliveryStatus } from '#/orders/status/deliveryStatus';
import { judgeDoubt } from '#/orders/inDoubt/judgeDoubt';
import type { Verdict } from '#/orders/inDoubt/judgeDoubt';
import {
  beginDoubt,
  changeDoubt,
  isBasketOf,
  listOrdersInDoubt,
  settleOrder,
  useOrdersInDoubtStore,
} from '#/orders/inDoubt/orderInDoubt';
import type { OrderInDoubt } from '#/orders/inDoubt/orderInDoubt';
import type { OrderOutcome } from '#/orders/status/orderOutcome';
import { getOrderStatus } from '#/orders/orderCalls';
import { isDelivery } from '#/orderState/orderTypes';
import { PaymentError, PaymentErrorCode } from '#/payments/PaymentError';
import { useVexaDeliveryGraphQLClient } from '#/restaurants/deliveryService/VexaDeliveryProvider';

/** What became of the last order, for a press on the pay button. */
export type LastOrderOutcome =
  /** No order is in the way: make a new one. `end` says how the last one has just ended. */
  | { state: 'settled'; end?: Verdict }
  /** The customer has that order: show its success, and make no other. */
  | { state: 'accepted'; order: OrderInDoubt; isBasketUnchanged: boolean }
  /** The restaurant may still take it: make no other order. */
  | { state: 'undecided' }
  /** Nobody answered: make no other order. */
  | { state: 'unknown' }
  /** The bank may still pay it: ask the customer before another order is made. */
  | { state: 'perhaps paid'; order: OrderInDoubt };

/** Keeps one meal from being paid for twice. */
export function useOrderInDoubt() {
  const client = useVexaDeliveryGraphQLClient();

  async function askFor(lastOrder: OrderInDoubt): Promise<OrderOutcome> {
    const { webordernumber: webOrderNumber, order } = lastOrder;
    if (isDelivery(order.modeType)) {
      return findDeliveryOutcome(await readDeliveryStatus(client, webOrderNumber));
    }
    const externalUserId = readMemberId();
    return findCollectOutcome(await getOrderStatus({ externalUserId, webOrderNumber }));
  }

  /** Asks the services once about an order in doubt. */
  async function fetchVerdict(order: OrderInDoubt): Promise<Verdict> {
    const question = withTimeLimit(askFor(order), getStatusTime('timeout'));
    const outcome = await question.catch(() => 'unknown' as const);
    // An order on its way is paid, whatever the gateway has said.
    const reservation = outcome === 'on its way' ? 'made' : order.reservation;
    // The phone's clock may have been put back.
    const since = Math.min(order.since, Date.now());
    if (reservation !== order.reservation || since !== order.since) {
      changeDoubt(order.webordernumber, { reservation, since });
    }
    return judgeDoubt({ reservation, since }, outcome, Date.now());
  }

  /** Whether a payment without success has ended without a reservation of the money. */
  async function isOver(order: OrderInDoubt, { code, reservation }: PaymentError) {
    if (reservation === 'none') {
      settleOrder(order.webordernumber);
      return true;
    }
    if (reservation === 'possible') return false;
    changeDoubt(order.webordernumber, { reservation });
    // The gateway can give up on a payment that the bank has made.
    return (
      code === PaymentErrorCode.UserCancelled ||
      (await fetchVerdict({ ...order, reservation })) === 'unpaid'
    );
  }

  /**
   * Pays an order. True when the bank has reserved the money; false when nobody knows, and only the
   * order's status can tell.
   */
  async function payOrder(order: OrderInDoubt, pay: () => Promise<void>): Promise<boolean> {
    const { webordernumber } = order;
    const listNumbers = () => listOrdersInDoubt().map((each) => each.webordernumber);
    const isOvertaken = () => listNumbers().at(-1) !== webordernumber;
    beginDoubt(order);
    // Another tab may begin an order of its own; only that one may then be paid.
    const endWatch = useOrdersInDoubtStore.subscribe(() => isOvertaken() && closePaymentSheet());
    try {
      await withTabLock(webordernumber, pay);
      // The bank has paid this order all the same: now the other tab's must not be paid.
      if (listNumbers().includes(webordernumber) && isOvertaken()) beginDoubt(order);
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

  /**
   * Finds out what became of the member's last orders; await this before a new one is created. The
   * one that says most about the customer's money and meal decides. Settles nothing when the answer
   * comes too late to be told.
   */
  async function checkLastOrder(isWanted = () => true): Promise<LastOrderOutcome> {
    // A second meal keeps nobody from ordering a third.
    const orders = listOrdersInDoubt().filter(({ isSecond }) => !isSecond);
    const verdicts = await Promise.all(orders.map(fetchVerdict));
    const findLast = (verdict: Verdict) => orders[verdicts.lastIndexOf(verdict)];

    const [taken, perhapsPaid] = [findLast('taken'), findLast('perhaps paid')];
    if (taken) return { state: 'accepted', order: taken, isBasketUnchanged: isBasketOf(taken) };
    if (findLast('on its way')) return { state: 'undecided' };
    if (findLast('unknown')) return { state: 'unknown' };
    if (perhapsPaid) return { state: 'perhaps paid', order: perhapsPaid };
    if (isWanted()) orders.forEach(({ webordernumber }) => settleOrder(webordernumber));
    return { state: 'settled', end: verdicts.at(-1) };
  }

  return { fetchVerdict, payOrder, checkLastOrder };
}
