import { getBasketMessage, getBasketValidity, VALIDATION_MESSAGES } from '#/basket/basketValidity';
import {
  BasketValidationError,
  isRestaurantClosed,
  OrderError,
  OrderErrorCode,
} from '#/basket/service/OrderError';
import { errorKeyOf } from '#/core/texts/errorKeyOf';
import { localizeString } from '#/core/texts/localizeString';
import type { SeenPayment } from '#/orders/inDoubt/ledgerRules';
import { DeliveryOrderError } from '#/orders/placing/DeliveryOrderError';
import type { OrderOutcome } from '#/orders/status/orderOutcome';
import { PaymentError, PaymentErrorCode } from '#/payments/PaymentError';
import type { TotalChange } from '#/screens/checkout/flow/totalChange';
import type { OrderModalState } from '#/screens/checkout/progress/OrderModal';

/** What the customer is told of a failure. */
export type OrderFailure = Extract<OrderModalState, { error: string }> & {
  /** The numbers of orders that may still go through. */
  perhapsPaid?: string[];
};

export type CheckoutError = OrderError | BasketValidationError | DeliveryOrderError | PaymentError;

const known = [OrderError, BasketValidationError, DeliveryOrderError, PaymentError];

const isKnown = (error: unknown): error is CheckoutError =>
  known.some((Type) => error instanceof Type);

/** Names whatever was thrown. An unforeseen error leaves an existing order in doubt. */
export function toCheckoutError(error: unknown, hasOrder: boolean): CheckoutError {
  if (isKnown(error)) return error;
  const { OrderStatusTimeout, OrderCreationFailed } = OrderErrorCode;
  return new OrderError(hasOrder ? OrderStatusTimeout : OrderCreationFailed);
}

export const isCancelledByCustomer = (error: CheckoutError) =>
  error instanceof PaymentError && error.code === PaymentErrorCode.UserCancelled;

/** Whether an order failed before the gateway was called, so that there is no money to tell of. */
export const isBeforePayment = (error: CheckoutError, hasOrder: boolean) =>
  !hasOrder || ('code' in error && error.code === PaymentErrorCode.PaymentSessionError);

/** What the restaurant's refusal or silence says of a paid order; nothing when it may still come. */
export function findOutcome(error: CheckoutError): OrderOutcome | undefined {
  const isSilence =
    ('code' in error && error.code === OrderErrorCode.OrderStatusTimeout) ||
    error.name === 'OrderTimeout' ||
    error.name === 'OrderUnknown';
  return isSilence ? undefined : 'failed';
}

/** For an order that the services didn't take, so that no money has moved. */
export function describeRefusal(error: CheckoutError): OrderFailure {
  // A closed restaurant is the reason, even if its hours say that it is open.
  const [obstacle] = isRestaurantClosed(error)
    ? [VALIDATION_MESSAGES.SERVICE_TYPE_CLOSED]
    : getBasketValidity('checkout').errors;
  if (obstacle) {
    return {
      error: 'basket',
      title: localizeString('global.whoops'),
      message: getBasketMessage(obstacle),
    };
  }
  const reason = error instanceof BasketValidationError ? error : undefined;
  return {
    error: 'order',
    title: localizeString('checkout.orderFailureTitle'),
    message: localizeString(errorKeyOf(reason, 'checkout.orderRefusedMessage')),
  };
}

const reasons: Record<TotalChange['reason'], string> = {
  menu: 'checkout.totalChangedMenu',
  delivery: 'checkout.totalChangedDelivery',
  discount: 'checkout.totalChangedMessage',
  other: 'checkout.totalChangedOther',
};

/** For an order that costs something else than the customer has agreed to. */
export const totalChanged = ({ total, reason }: TotalChange): OrderFailure => ({
  error: 'order',
  title: localizeString('checkout.totalChangedTitle'),
  message: localizeString(reasons[reason], { total }),
});

/** For analytics; a `DeliveryOrderError` has none. */
export const getErrorCode = (error: CheckoutError) =>
  'code' in error && error.code ? String(error.code) : undefined;

/** Whether a notice may change, as the last order is still on its way. */
export const isUndecided = ({ error }: OrderFailure) =>
  error === 'unknown' || error === 'perhaps paid';

/** Asks whether to pay for another order, as the last ones may still go through. */
export const payAgainQuestion = (open: SeenPayment[]): OrderFailure => ({
  error: 'perhaps paid',
  // The last order may have gone through: an earlier one can be in doubt for a week.
  title: localizeString('checkout.payAgainTitle'),
  message: localizeString('checkout.payAgainMessage'),
  perhapsPaid: open.map(({ payment }) => payment.webordernumber),
});

/** Nobody knows yet whether there is an order. Without a connection, the text says to check it. */
export const orderUnknown = (isConnected: boolean): OrderFailure => ({
  error: 'unknown',
  ...(isConnected
    ? {
        title: localizeString('checkout.orderUndecidedTitle'),
        message: localizeString('checkout.orderUndecidedMessage'),
      }
    : {
        title: localizeString('checkout.orderUnknownTitle'),
        message: localizeString('checkout.orderUnknownStatusMessage'),
      }),
});
