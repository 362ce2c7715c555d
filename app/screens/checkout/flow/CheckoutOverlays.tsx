import type { CheckoutStatus } from '#/screens/checkout/flow/checkoutStatus';
import { OverlayView } from '#/screens/checkout/OverlayView';
import type { CheckoutType } from '#/screens/checkout/progress/createSteps';
import { OrderModal } from '#/screens/checkout/progress/OrderModal';
import type { OrderModalState } from '#/screens/checkout/progress/OrderModal';

type Props = {
  type: CheckoutType;
  status: CheckoutStatus;
  /** The customer has closed the failure. */
  onError: () => void;
  onPayAgain: () => void;
  /** The customer has seen the success. */
  onComplete: () => void;
};

function toModalState(status: CheckoutStatus): OrderModalState | null {
  switch (status.name) {
    case 'waiting for successful order status':
      return { polling: true, isPaid: status.isPaid, onStepsEnd: status.onStepsEnd };
    case 'checkout success':
      return { orderNumber: status.orderNumber };
    case 'checkout failure':
      return status.failure;
    default:
      return null;
  }
}

/** What lies over a checkout while an order is on its way, and when it has failed. */
export function CheckoutOverlays({ type, status, onError, onPayAgain, onComplete }: Props) {
  return (
    <>
      {status.name === 'creating order' ? <OverlayView /> : null}
      <OrderModal
        type={type}
        order={toModalState(status)}
        onError={onError}
        onPayAgain={onPayAgain}
        onComplete={onComplete}
      />
    </>
  );
}
