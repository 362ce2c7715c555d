import { useRef } from 'react';

import { useLatest } from '#/core/hooks/useLatest';
import { useCompleteOrder } from '#/ordering/inDoubt/useCompleteOrder';
import { useOrderInDoubtAlerts } from '#/ordering/inDoubt/useOrderInDoubtAlerts';
import { useOrderPolling } from '#/ordering/inDoubt/useOrderPolling';
import type { OrderInDoubt } from '#/orders/inDoubt/orderInDoubt';
import { useOrderInDoubt } from '#/orders/inDoubt/useOrderInDoubt';
import type { LastOrderOutcome } from '#/orders/inDoubt/useOrderInDoubt';
import { useNetworkConnectionContext } from '#/providers/NetworkConnectionProvider';
import {
  isUndecided,
  orderFailed,
  orderPerhapsPaid,
  orderUndecided,
  orderUnknown,
} from '#/screens/checkout/flow/checkoutErrors';
import type { OrderFailure } from '#/screens/checkout/flow/checkoutErrors';
import type { useCheckoutStatus } from '#/screens/checkout/flow/checkoutStatus';

/** Makes sure that no meal is sold twice, and tells what becomes of the last order. */
export function useLastOrderCheck({
  status,
  enter,
  returnToForm,
  isIn,
}: ReturnType<typeof useCheckoutStatus>) {
  const { checkLastOrder } = useOrderInDoubt();
  const completeOrder = useCompleteOrder();
  const { showSuccessAlert } = useOrderInDoubtAlerts();
  // A connection can be lost while an order is on its way.
  const isConnected = useLatest(useNetworkConnectionContext().isConnected);
  // The number of the order that the customer would rather pay for twice than wait for.
  const paidAgain = useRef<string>(undefined);

  const showNotice = (failure: OrderFailure) => enter({ name: 'checkout failure', failure });

  async function succeed(order: OrderInDoubt) {
    await completeOrder(order);
    enter({ name: 'checkout success', orderNumber: order.webordernumber });
  }

  async function showLastOrder(lastOrder: Exclude<LastOrderOutcome, { state: 'settled' }>) {
    if (lastOrder.state === 'unknown') showNotice(orderUnknown(isConnected()));
    else if (lastOrder.state === 'undecided') showNotice(orderUndecided());
    else if (lastOrder.state === 'perhaps paid') showNotice(orderPerhapsPaid(lastOrder.order));
    else if (lastOrder.isBasketUnchanged) await succeed(lastOrder.order);
    else {
      await completeOrder(lastOrder.order);
      showSuccessAlert();
      enter({ name: 'checkout complete', keepsBasket: true });
    }
  }

  /** False when the last order has succeeded after all, or may have; the customer is told. */
  async function isNewOrderDue(): Promise<boolean> {
    const lastOrder = await checkLastOrder();
    if (lastOrder.state === 'settled') return true;
    if (
      lastOrder.state === 'perhaps paid' &&
      lastOrder.order.webordernumber === paidAgain.current
    ) {
      return true;
    }
    await showLastOrder(lastOrder);
    return false;
  }

  const notice = status.name === 'checkout failure' ? status.failure : undefined;
  const isNoticeOpen = notice !== undefined && isUndecided(notice);
  // The notice follows what becomes known while the customer looks at it.
  useOrderPolling(isNoticeOpen, async () => {
    const isStillOpen = () => isIn('checkout failure');
    const lastOrder = await checkLastOrder(isStillOpen);
    if (!isStillOpen()) return;
    if (lastOrder.state === 'settled') {
      if (lastOrder.end === 'failed') showNotice(orderFailed());
      else if (lastOrder.end === 'unpaid') showNotice({ error: 'payment' });
      else returnToForm();
    } else if (lastOrder.state !== 'perhaps paid') {
      if (lastOrder.state === 'accepted')
        enter({ name: 'waiting for successful order status', isPaid: true });
      await showLastOrder(lastOrder);
    } else if (notice?.error !== 'perhaps paid') {
      // Only a press on the pay button asks whether to pay again.
      showNotice(orderUndecided());
    }
  });

  return {
    isNewOrderDue,
    succeed,
    /** Lets the next order pass, though the last one may still be paid. */
    acceptSecondPayment() {
      paidAgain.current = notice?.perhapsPaid;
    },
  };
}
