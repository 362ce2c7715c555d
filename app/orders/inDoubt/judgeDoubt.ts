import { LONGEST_DOUBT } from '#/orders/status/orderOutcome';
import type { OrderOutcome } from '#/orders/status/orderOutcome';

/**
 * Whether the bank has reserved the money for an order: "possible" while it may be at work,
 * "unlikely" after a cancel or an error of the gateway, "made" once it has said yes.
 */
export type DoubtedReservation = 'possible' | 'unlikely' | 'made';

export type Verdict =
  /** "unpaid": no money will move any more. */
  | OrderOutcome
  /** The services know of no payment, but the bank may still make it. */
  | 'perhaps paid'
  /** Nobody answered. */
  | 'unknown'
  /** In doubt for too long to hold up the next order. */
  | 'out of time';

type Doubt = {
  reservation: DoubtedReservation;
  /** When the payment was begun, or when it ended. */
  since: number;
};

/** What an answer of the services means for an order in doubt: may its money still move? */
export function judgeDoubt(
  { reservation, since }: Doubt,
  outcome: OrderOutcome | 'unknown',
  now: number,
): Verdict {
  if (outcome === 'taken' || outcome === 'known' || outcome === 'failed') return outcome;
  const isOutOfTime = now - since > LONGEST_DOUBT;
  if (outcome === 'unpaid' && reservation !== 'made') {
    return reservation === 'possible' && !isOutOfTime ? 'perhaps paid' : 'unpaid';
  }
  if (isOutOfTime) return 'out of time';
  // The services hear of a payment later than the bank.
  return outcome === 'unpaid' ? 'on its way' : outcome;
}
