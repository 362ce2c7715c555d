import { useEffect, useRef, useState } from 'react';

import { attendOrder } from '#/orders/inDoubt/orderInDoubt';
import type { OrderFailure } from '#/screens/checkout/road/checkoutErrors';

export type CheckoutStatus =
  | { name: 'completing form' }
  /** A press on the pay button is looked into. */
  | { name: 'checking form' }
  | { name: 'creating order' }
  /** The gateway's sheet is open, or about to be. */
  | { name: 'paying order' }
  | { name: 'waiting for successful order status' }
  | { name: 'checkout success'; orderNumber: string }
  | { name: 'checkout failure'; failure: OrderFailure; isBeforePayment?: boolean }
  /** The customer knows of the success. A basket that is for another order stays. */
  | { name: 'checkout complete'; keepsBasket: boolean };

const completingForm: CheckoutStatus = { name: 'completing form' };

/** In between, the checkout itself asks for the order and tells what became of it. */
const isAttending = ({ name }: CheckoutStatus) =>
  name !== 'completing form' && name !== 'checkout complete';

/** How far a checkout is. */
export function useCheckoutStatus() {
  const [status, setStatus] = useState(completingForm);
  // A second press can come before the first one's status is drawn.
  const latest = useRef(status);
  const hasLeft = useRef(false);

  useEffect(() => {
    hasLeft.current = false;
    return () => {
      hasLeft.current = true;
      attendOrder(false);
    };
  }, []);

  function enter(next: CheckoutStatus) {
    latest.current = next;
    setStatus(next);
    if (!hasLeft.current) attendOrder(isAttending(next));
  }

  return {
    status,
    enter,
    returnToForm: () => enter(completingForm),
    isIn: (name: CheckoutStatus['name']) => latest.current.name === name,
    /** The screen has gone, and with it whoever could be told. */
    hasLeft: () => hasLeft.current,
  };
}
