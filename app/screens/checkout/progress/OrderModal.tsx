import { useState } from 'react';

import { localizeString } from '#/core/texts/localizeString';
import { CheckoutModal } from '#/screens/checkout/progress/CheckoutModal';
import { CheckoutProgressBar } from '#/screens/checkout/progress/CheckoutProgressBar';
import { OrderFailureComponent } from '#/screens/checkout/progress/OrderFailureComponent';

export type OrderModalState =
  /** Paid, and on its way to the restaurant. */
  | { polling: true }
  /** The restaurant has it. */
  | { orderNumber: string }
  /** "unknown": nobody can say whether there is an order. */
  | { error: 'order' | 'payment' | 'unknown'; title?: string; message?: string };

type Props = {
  order: OrderModalState | null;
  /** The customer has read of the failure. */
  onError: () => void;
  /** The customer has seen the success. */
  onComplete: () => void;
};

/** What becomes of an order that is collected, from its payment on. */
export function OrderModal({ order, onError, onComplete }: Props) {
  const [lastOrder, setLastOrder] = useState(order);
  if (order && order !== lastOrder) setLastOrder(order);
  // What leaves keeps its looks until it has gone.
  const shown = order ?? lastOrder;

  return (
    <CheckoutModal isVisible={order !== null}>
      {shown && 'error' in shown ? (
        <OrderFailureComponent
          title={shown.title}
          message={shown.message}
          buttonText={
            shown.error === 'unknown'
              ? localizeString('checkout.unknownStatusModalButtonText')
              : undefined
          }
          onPress={onError}
        />
      ) : (
        <CheckoutProgressBar
          type="collect"
          isCheckoutSuccessful={shown !== null && 'orderNumber' in shown}
          onComplete={onComplete}
        />
      )}
    </CheckoutModal>
  );
}
