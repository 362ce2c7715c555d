import type { OrderInDoubt } from '#/orders/inDoubt/orderInDoubt';
import type { CheckoutError } from '#/screens/checkout/road/checkoutErrors';

/** How one way to order sells the basket. */
export type CheckoutStrategy<Data> = {
  /** Has the services take the basket of the moment as an order, which is then to be paid. */
  checkout: (checkoutData: Data) => Promise<OrderInDoubt>;
  trackPaymentMade: (order: OrderInDoubt) => void;
  /** Settles once the restaurant has a paid order, and fails when it hasn't. */
  awaitAcceptance: (order: OrderInDoubt) => Promise<unknown>;
  /** The order is there once it could be paid. */
  trackFailure: (error: CheckoutError, order?: OrderInDoubt) => void;
  /** Opens the member's orders, and clears the basket unless it is for another order. */
  leave: (keepsBasket: boolean) => Promise<void>;
};
