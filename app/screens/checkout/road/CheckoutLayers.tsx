import { useState } from 'react';

import { useOrderTotal } from '#/basket/totals/useOrderTotal';
import { OverlayView } from '#/screens/checkout/OverlayView';
import type { CheckoutType } from '#/screens/checkout/progress/createSteps';
import { OrderModal } from '#/screens/checkout/progress/OrderModal';
import type { OrderModalState } from '#/screens/checkout/progress/OrderModal';
import { totalChanged } from '#/screens/checkout/road/checkoutErrors';
import type { CheckoutStatus } from '#/screens/checkout/road/checkoutStatus';

type Props = {
  type: CheckoutType;
  status: CheckoutStatus;
  /** The customer has closed the failure. */
  onError: () => void;
  /** The customer has seen the success. */
  onComplete: () => void;
};

function toModalState(status: CheckoutStatus, newTotal?: string): OrderModalState | null {
  switch (status.name) {
    case 'waiting for successful order status':
      return { polling: true, isPaid: status.isPaid };
    case 'checkout success':
      return { orderNumber: status.orderNumber };
    case 'checkout failure':
      return newTotal && status.isBeforePayment && status.failure.error === 'order'
        ? totalChanged(newTotal)
        : status.failure;
    default:
      return null;
  }
}

/** The current total, if it differs from the one that the customer agreed to pay. */
function useNewTotal({ name }: CheckoutStatus): string | undefined {
  const { _currencyTotal: total } = useOrderTotal();
  const [pressedTotal, setPressedTotal] = useState(total);
  if (name === 'completing form' && pressedTotal !== total) setPressedTotal(total);
  return pressedTotal === total ? undefined : total;
}

/** What lies over a checkout while an order is on its way, and when it has failed. */
export function CheckoutLayers({ type, status, onError, onComplete }: Props) {
  const newTotal = useNewTotal(status);
  return (
    <>
      {status.name === 'creating order' ? <OverlayView /> : null}
      <OrderModal
        type={type}
        order={toModalState(status, newTotal)}
        onError={onError}
        onComplete={onComplete}
      />
    </>
  );
}
