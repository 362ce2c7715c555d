import { useRef } from 'react';

import { useLatest } from '#/core/hooks/useLatest';
import { describeNews, useOrderInDoubtAlerts } from '#/ordering/inDoubt/useOrderInDoubtAlerts';
import { useOrderPolling } from '#/ordering/inDoubt/useOrderPolling';
import { usePaymentLook } from '#/ordering/inDoubt/usePaymentLook';
import { press } from '#/orders/inDoubt/ledgerRules';
import type { PaymentEnd, PaymentNews } from '#/orders/inDoubt/ledgerRules';
import { isBasketOf } from '#/orders/inDoubt/orderToPay';
import type { OrderToPay } from '#/orders/inDoubt/orderToPay';
import { listPayments } from '#/orders/inDoubt/paymentLedger';
import type { LedgerEntry } from '#/orders/inDoubt/paymentLedger';
import type { OrderOutcome } from '#/orders/status/orderOutcome';
import { useNetworkConnectionContext } from '#/providers/NetworkConnectionProvider';
import {
  isUndecided,
  orderUnknown,
  payAgainQuestion,
} from '#/screens/checkout/flow/checkoutErrors';
import type { OrderFailure } from '#/screens/checkout/flow/checkoutErrors';
import type { useCheckoutStatus } from '#/screens/checkout/flow/checkoutStatus';

type Found = NonNullable<Awaited<ReturnType<ReturnType<typeof usePaymentLook>>>>;

/** Makes sure that no meal is sold twice, and tells what becomes of the payments in doubt. */
export function useLastOrderCheck({
  status,
  enter,
  returnToForm,
  isIn,
  hasLeft,
}: ReturnType<typeof useCheckoutStatus>) {
  const look = usePaymentLook();
  const { showNews } = useOrderInDoubtAlerts();
  // A connection can be lost while an order is on its way.
  const isConnected = useLatest(useNetworkConnectionContext().isConnected);
  // The numbers of the orders for which the customer would rather pay again than wait.
  const agreed = useRef<string[]>([]);
  // The number of the order that this checkout has paid for.
  const paid = useRef<string>(undefined);
  // The payments that this checkout waits for, as its last look has left them.
  const awaited = useRef<Pick<LedgerEntry, 'webordernumber' | 'told'>[]>([]);

  const isOpen = () => !hasLeft();
  const showNotice = (failure: OrderFailure) => enter({ name: 'checkout failure', failure });
  const showDoubt = () => showNotice(orderUnknown(isConnected()));
  const showSuccess = (orderNumber: string) => enter({ name: 'checkout success', orderNumber });

  const isPaidHere = ({ webordernumber }: LedgerEntry) => webordernumber === paid.current;

  /** What another tab of the browser had told before this look; this one still has the basket. */
  function findToldElsewhere(seen: LedgerEntry[]): PaymentNews<LedgerEntry> | undefined {
    for (const payment of seen) {
      const { webordernumber, told } = payment;
      const before = awaited.current.find((each) => each.webordernumber === webordernumber);
      if (before && told && told !== before.told) return { payment, end: told, hasMeal: false };
    }
    const find = (number: string) =>
      listPayments().find(({ webordernumber }) => webordernumber === number);
    awaited.current = awaited.current.map((each) => find(each.webordernumber) ?? each);
    return undefined;
  }

  /** Gives the word that was told; nothing while nobody knows. */
  function tellNews({ news, seen }: Found): PaymentEnd | undefined {
    // Its words hold for all.
    const last = news.at(-1) ?? findToldElsewhere(seen);
    if (!last) return undefined;

    const isOrdered = isPaidHere(last.payment) || isBasketOf(last.payment);
    // After a press or a notice, the steps to a success would look like another payment.
    const isAwaited = isIn('waiting for successful order status') && isPaidHere(last.payment);
    if (last.end !== 'order') showNotice({ error: 'order', ...describeNews(last) });
    else if (isAwaited && !last.hasMeal && !last.isOver) showSuccess(last.payment.webordernumber);
    else {
      showNews(last);
      enter({ name: 'checkout complete', keepsBasket: !isOrdered });
    }
    return last.end;
  }

  /** Whether a new order may be paid now; if not, the customer is told why. */
  async function isNewOrderDue(): Promise<boolean> {
    const found = await look(isOpen);
    const does = found && press(found, agreed.current);
    awaited.current = found?.open.map(({ payment }) => payment) ?? [];
    if (!found) returnToForm();
    else if (does === 'tells') tellNews(found);
    else if (does === 'bars') showDoubt();
    else if (does === 'asks') showNotice(payAgainQuestion(found.open));
    return does === 'pays';
  }

  const notice = status.name === 'checkout failure' ? status.failure : undefined;
  // The notice follows what becomes known while the customer looks at it.
  useOrderPolling(notice !== undefined && isUndecided(notice), async (isWanted) => {
    const found = await look(isWanted);
    if (!found || tellNews(found)) return;
    const isQuestion = notice?.error === 'perhaps paid' && press(found, []) === 'asks';
    if (found.open.length === 0) returnToForm();
    // Only a press on the pay button asks whether to pay again.
    else if (!isQuestion) showDoubt();
  });

  return {
    isNewOrderDue,
    /**
     * Tells how the payment for an order has ended, by what the services have said already or say
     * now. Gives nothing while nobody knows.
     */
    async tellEnd({ webordernumber }: OrderToPay, known?: OrderOutcome) {
      paid.current = webordernumber;
      awaited.current = [{ webordernumber }];
      const found = await look(isOpen, { [webordernumber]: known });
      return found && tellNews(found);
    },
    showDoubt,
    /** Lets the next order pass, though the last one may still be paid. */
    acceptSecondPayment() {
      agreed.current = [...agreed.current, ...(notice?.perhapsPaid ?? [])];
    },
  };
}
