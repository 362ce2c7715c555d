/** What the services say of an order whose payment was begun. */
export type OrderOutcome =
  /** They know of no payment. */
  | 'draft'
  /** Paid, and on its way: the restaurant can still take it. */
  | 'on its way'
  /** The restaurant has it. */
  | 'taken'
  /** It was checked in, collected or delivered, so the customer knows of it. */
  | 'handed over'
  /** There will be no meal, and the bank releases the money. */
  | 'failed';

/** Whether the wait for a paid order is over; nothing while that is open. */
export function toVerdict(outcome: OrderOutcome) {
  if (outcome === 'failed') return 'failure';
  return outcome === 'taken' || outcome === 'handed over' ? 'success' : undefined;
}
