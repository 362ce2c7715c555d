/** What the status of an order proves about it once its payment was begun. */
export type OrderOutcome =
  /** The restaurant has it. */
  | 'taken'
  /** The customer knows of the order: it was checked in, collected or delivered. */
  | 'known'
  /** There will be no meal, and the bank releases the money. */
  | 'failed'
  /** The services know of no payment. */
  | 'unpaid'
  /** Paid, and on its way: the restaurant can still take it. */
  | 'on its way';

/** How many milliseconds an order can be in doubt. */
export const LONGEST_DOUBT = 15 * 60_000;

export function toOutcome(verdict: 'success' | 'failure' | undefined): OrderOutcome {
  if (!verdict) return 'on its way';
  return verdict === 'success' ? 'taken' : 'failed';
}
