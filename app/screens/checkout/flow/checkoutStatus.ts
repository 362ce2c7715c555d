import { useEffect, useRef, useState } from 'react';

import { useIsInCheckout } from '#/orders/inDoubt/paymentLedger';
import type { OrderFailure } from '#/screens/checkout/flow/checkoutErrors';

export type CheckoutStatus =
  | { name: 'completing form' }
  /** The customer has pressed the pay button, and the form is checked. */
  | { name: 'checking form' }
  | { name: 'creating order' }
  /** The gateway's sheet is open, or about to be. */
  | { name: 'paying order' }
  /** `isPaid`: the bank has said yes. `onStepsEnd`: the restaurant has, so the steps hurry to it. */
  | { name: 'waiting for successful order status'; isPaid: boolean; onStepsEnd?: () => void }
  | { name: 'checkout success'; orderNumber: string }
  | { name: 'checkout failure'; failure: OrderFailure; isBeforePayment?: boolean }
  /** The customer has seen the success. `keepsBasket`: the basket is for another order. */
  | { name: 'checkout complete'; keepsBasket: boolean };

const completingForm: CheckoutStatus = { name: 'completing form' };

/** Whether the checkout itself follows the order and tells its outcome, so nobody else does. */
const isAttending = ({ name }: CheckoutStatus) =>
  name !== 'completing form' && name !== 'checkout complete';

export function useCheckoutStatus() {
  const [status, setStatus] = useState(completingForm);
  // A second press can come before the first one's status is drawn.
  const latest = useRef(status);
  const hasLeft = useRef(false);

  useEffect(() => {
    hasLeft.current = false;
    return () => {
      hasLeft.current = true;
      useIsInCheckout.setState(false);
    };
  }, []);

  function enter(next: CheckoutStatus) {
    latest.current = next;
    setStatus(next);
    if (!hasLeft.current) useIsInCheckout.setState(isAttending(next));
  }

  return {
    status,
    enter,
    returnToForm: () => enter(completingForm),
    isIn: (name: CheckoutStatus['name']) => latest.current.name === name,
    /** Whether the checkout's screen has been closed. */
    hasLeft: () => hasLeft.current,
  };
}
