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

export function toOutcome(verdict: 'success' | 'failure' | undefined): OrderOutcome {
  if (!verdict) return 'on its way';
  return verdict === 'success' ? 'taken' : 'failed';
}
