import { useState } from 'react';

import { localizeString } from '#/core/texts/localizeString';
import { CheckoutModal } from '#/screens/checkout/progress/CheckoutModal';
import { CheckoutProgressBar } from '#/screens/checkout/progress/CheckoutProgressBar';
import type { CheckoutType } from '#/screens/checkout/progress/createSteps';
import { OrderFailureComponent } from '#/screens/checkout/progress/OrderFailureComponent';

export type OrderModalState =
  /**
   * On its way to the restaurant; `isPaid` once the bank has said yes. With `onStepsEnd`, the steps
   * hurry to their end, which it is told.
   */
  | { polling: true; isPaid?: boolean; onStepsEnd?: () => void }
  /** The restaurant has it. */
  | { orderNumber: string }
  /**
   * "basket": it can't be ordered as it is. "unknown": nobody can say whether there is an order.
   * "perhaps paid": nor whether there is a payment, so the customer may pay again.
   */
  | {
      error: 'basket' | 'order' | 'payment' | 'unknown' | 'perhaps paid';
      title?: string;
      message?: string;
    };

type Failure = Extract<OrderModalState, { error: string }>;

type Props = {
  type: CheckoutType;
  order: OrderModalState | null;
  /** The customer has closed the failure. */
  onError: () => void;
  onPayAgain: () => void;
  /** The customer has seen the success. */
  onComplete: () => void;
};

function buttonTextOf(error: Failure['error']): string | undefined {
  if (error === 'unknown') return localizeString('checkout.unknownStatusModalButtonText');
  return error === 'perhaps paid' ? localizeString('checkout.keepWaiting') : undefined;
}

/** What becomes of an order, from its payment on. */
export function OrderModal({ type, order, onError, onPayAgain, onComplete }: Props) {
  const [lastOrder, setLastOrder] = useState(order);
  if (order && order !== lastOrder) setLastOrder(order);
  // The modal keeps its content while it closes.
  const shown = order ?? lastOrder;

  const title =
    shown && 'error' in shown
      ? shown.title || localizeString('checkout.paymentFailureTitle')
      : localizeString('checkout.pollingTitle');

  return (
    <CheckoutModal isVisible={order !== null} title={title}>
      {shown && 'error' in shown ? (
        <OrderFailureComponent
          title={shown.title}
          message={shown.message}
          buttonText={buttonTextOf(shown.error)}
          onPress={onError}
          onPayAgain={shown.error === 'perhaps paid' ? onPayAgain : undefined}
        />
      ) : (
        <CheckoutProgressBar
          type={type}
          isPaid={shown !== null && ('orderNumber' in shown || shown.isPaid === true)}
          isCheckoutSuccessful={shown !== null && 'orderNumber' in shown}
          onStepsEnd={shown !== null && 'polling' in shown ? shown.onStepsEnd : undefined}
          onComplete={onComplete}
        />
      )}
    </CheckoutModal>
  );
}
