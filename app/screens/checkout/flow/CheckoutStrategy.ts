import type { OrderToPay } from '#/orders/inDoubt/orderToPay';
import type { CheckoutError } from '#/screens/checkout/flow/checkoutErrors';

/** What differs between the checkouts of a collection and a delivery. */
export type CheckoutStrategy<Data> = {
  /** Creates an order from the current basket; the payment follows. */
  checkout: (checkoutData: Data) => Promise<OrderToPay>;
  trackPaymentMade: (order: OrderToPay) => void;
  /** Resolves once the restaurant has accepted the paid order, and rejects if it doesn't. */
  awaitAcceptance: (order: OrderToPay) => Promise<unknown>;
  /** `order` is missing when the failure came before there was one. */
  trackFailure: (error: CheckoutError, order?: OrderToPay) => void;
  /** Opens the member's orders, and clears the basket unless it is for another order. */
  leave: (keepsBasket: boolean) => Promise<void>;
};
