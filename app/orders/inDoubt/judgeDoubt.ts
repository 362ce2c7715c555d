import { LONGEST_DOUBT } from '#/orders/inDoubt/orderFate';
import type { OrderFate } from '#/orders/inDoubt/orderFate';

/**
 * Whether the bank has reserved the money for an order: "possible" while it may be at work,
 * "unlikely" after a cancel or an error of the gateway, "made" once it has said yes.
 */
export type DoubtedReservation = 'possible' | 'unlikely' | 'made';

export type Verdict =
  /** "unpaid": no money will move any more. */
  | OrderFate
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
  fate: OrderFate | 'unknown',
  now: number,
): Verdict {
  if (fate === 'taken' || fate === 'known' || fate === 'failed') return fate;
  const isOutOfTime = now - since > LONGEST_DOUBT;
  if (fate === 'unpaid' && reservation !== 'made') {
    return reservation === 'possible' && !isOutOfTime ? 'perhaps paid' : 'unpaid';
  }
  if (isOutOfTime) return 'out of time';
  // The services hear of a payment later than the bank.
  return fate === 'unpaid' ? 'on its way' : fate;
}
