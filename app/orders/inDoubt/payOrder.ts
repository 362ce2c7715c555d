import { withTabLock } from '#/core/platform/app/tabLock';
import { closePaymentSheet } from '#/core/platform/payment/cardGateway';
import {
  beginPayment,
  endPayment,
  listPayments,
  usePaymentLedger,
} from '#/orders/inDoubt/paymentLedger';
import type { OrderToPay } from '#/orders/inDoubt/orderToPay';
import { PaymentError, PaymentErrorCode } from '#/payments/PaymentError';

const toPaymentError = (error: unknown) =>
  error instanceof PaymentError
    ? error
    : new PaymentError(PaymentErrorCode.UnknownError, String(error), 'at work');

/** Pays an order by way of the ledger. Gives the failure, or nothing once the bank has said yes. */
export async function payOrder(
  order: OrderToPay,
  pay: () => Promise<void>,
): Promise<PaymentError | undefined> {
  const { webordernumber } = order;
  beginPayment(order);
  // Another tab may begin an order of its own; only that one may then be paid.
  const isOvertaken = () => listPayments().at(-1)?.webordernumber !== webordernumber;
  const endWatch = usePaymentLedger.subscribe(() => isOvertaken() && closePaymentSheet());
  const failure = await withTabLock(webordernumber, pay).then(() => undefined, toPaymentError);
  endWatch();
  endPayment(webordernumber, failure?.gateway ?? 'yes');
  return failure;
}
