/** What an order's status proves of an order for which the gateway was called. */
export type OrderFate =
  /** The restaurant has it. */
  | 'taken'
  /** Its customer knows of it: it was checked in, collected or delivered. */
  | 'known'
  /** No meal comes of it, and the bank lets go of the money. */
  | 'failed'
  /** The services know of no money for it. */
  | 'unpaid'
  /** Paid, and on its way: the restaurant can still take it. */
  | 'on its way';

/** For how many milliseconds an order is asked for until somebody knows what became of it. */
export const LONGEST_DOUBT = 15 * 60_000;

export function toFate(verdict: 'success' | 'failure' | undefined): OrderFate {
  if (!verdict) return 'on its way';
  return verdict === 'success' ? 'taken' : 'failed';
}
