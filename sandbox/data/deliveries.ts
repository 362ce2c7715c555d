/** A quote that was handed out: an order that names it must come in time, and for its restaurant. */
export type GivenQuote = { refid: string; validUntil: string };

/** What the delivery service tells of an order. */
export type Delivery = {
  /** Web order number. */
  id: string;
  vexaDeliveryId: string;
  orderStatus: string;
};
