import { useLatest } from '#/core/hooks/useLatest';
import { logError } from '#/core/logging/logger';
import { readMemberId } from '#/core/member/readMemberId';
import { isTabLockHeld } from '#/core/platform/app/tabLock';
import { appState } from '#/core/platform/device/appState';
import { toServerTime } from '#/core/rest/serverTime';
import { withTimeLimit } from '#/core/time/withTimeLimit';
import { useTrackPlacedOrder } from '#/ordering/checkoutTracking/useTrackPlacedOrder';
import { isAskedAbout, tell } from '#/orders/inDoubt/ledgerRules';
import {
  isStillInBasket,
  listPayments,
  readServerTime,
  updatePayments,
} from '#/orders/inDoubt/paymentLedger';
import type { LedgerEntry } from '#/orders/inDoubt/paymentLedger';
import { useRecentOrders } from '#/orders/recent/RecentOrdersProvider';
import { getStatusTime } from '#/orders/status/awaitOrderStatus';
import { readCollectOutcome } from '#/orders/status/collectStatus';
import { findDeliveryOutcome, readDeliveryStatus } from '#/orders/status/deliveryStatus';
import type { OrderOutcome } from '#/orders/status/orderOutcome';
import { isDelivery } from '#/orderState/orderTypes';
import { usePromotions } from '#/promotions/PromotionsProvider';
import { useVexaDeliveryGraphQLClient } from '#/restaurants/deliveryService/VexaDeliveryProvider';

/** By order number; undefined without an answer. */
type Outcomes = Record<string, OrderOutcome | undefined>;

/** Asks the services about the member's payments, and finds what is to be told of them. */
export function usePaymentLook() {
  const client = useVexaDeliveryGraphQLClient();
  const { setNewOrder } = useRecentOrders();
  const getPromotions = useLatest(usePromotions());
  const trackPlacedOrder = useTrackPlacedOrder();

  async function ask({ webordernumber: webOrderNumber, memberId, order }: LedgerEntry) {
    const question: Promise<OrderOutcome | undefined> = isDelivery(order.modeType)
      ? readDeliveryStatus(client, webOrderNumber).then(findDeliveryOutcome)
      : readCollectOutcome(memberId, webOrderNumber);
    const outcome = await withTimeLimit(question, getStatusTime('timeout')).catch(() => undefined);
    // A draft means nothing while the gateway's sheet is open in another tab.
    const isInSheet = outcome === 'draft' && (await isTabLockHeld(webOrderNumber));
    return isInSheet ? undefined : outcome;
  }

  /** `known` is what the services have said already. Gives nothing when that comes too late. */
  return async function look(isWanted: () => boolean, known: Outcomes = {}) {
    const member = readMemberId();
    const askedAt = Date.now();
    const outcomes: Outcomes = { ...known };
    async function learn(payment: LedgerEntry) {
      const { webordernumber, serviceType } = payment;
      const outcome = (outcomes[webordernumber] ??= await ask(payment));
      // Before it is told, so that it never leaves the list.
      if (outcome === 'taken') await setNewOrder(webordernumber, serviceType).catch(logError);
    }
    await Promise.all(listPayments().filter(isAskedAbout).map(learn));
    if (!isWanted() || readMemberId() !== member) return undefined;
    // Nobody reads the news on a locked phone, which may end the app: the next start tells it then.
    if (appState.current() !== 'active') {
      await appState.untilActive();
      return look(isWanted, known);
    }

    // From here on nothing may wait, as other tabs and the gateway change the ledger, too.
    const now = readServerTime();
    // An answer has set the time. Without one, it may be that of a phone whose clock is hours late.
    const isTimeKnown = Object.values(outcomes).some(Boolean);
    const payments = listPayments().map((payment) =>
      isTimeKnown && payment.since > now ? { ...payment, since: now } : payment,
    );
    const { ledger, news, open } = tell(
      payments.map((payment) => ({
        payment,
        // At the question: if the phone slept with an answer, that says how it was before.
        age: toServerTime(askedAt) - payment.since,
        answer: outcomes[payment.webordernumber],
        isInBasket: isStillInBasket(payment),
      })),
    );
    updatePayments(ledger);

    const placed = ledger.filter((each) => each.told === 'order' && !payments.includes(each));
    placed.forEach(trackPlacedOrder);
    if (placed.length > 0) getPromotions().refreshRewards?.().catch(logError);
    return { news, open, seen: payments };
  };
}
