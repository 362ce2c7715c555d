import type { RecentOrderSummary } from '#/orders/orderRecords';
import type { OrderOutcome } from '#/orders/status/orderOutcome';

/** Milliseconds after which nobody waits for an order any more. */
export const LATE = 15 * 60_000;

const DAY = 24 * 60 * 60_000;

/**
 * What the customer is told of a payment: that there is an order; that none comes, and reserved
 * money is released ("failed", "not placed"); or that the payment failed ("unpaid").
 */
export type PaymentEnd = 'order' | 'failed' | 'not placed' | 'unpaid';

/** What these rules need to know of a payment that was begun. */
export type Payment = {
  webordernumber: string;
  order: Pick<RecentOrderSummary, 'modeType'>;
  /** "at work" also after an answer "Unknown"; the others once it has said so. */
  gateway: 'at work' | 'yes' | 'error';
  /** The end that the customer knows of. */
  told?: PaymentEnd;
  /** Shared by the payments for one meal. */
  meal: string;
};

/** A payment at one look. What the services answer isn't kept. */
export type SeenPayment<Kept extends Payment = Payment> = {
  payment: Kept;
  /** Milliseconds since the payment began, and anew since its sheet ended. */
  age: number;
  answer?: OrderOutcome;
  /** Whether the basket has held its food ever since, so that it could be paid for again. */
  isInBasket?: boolean;
};

/**
 * What the customer is told. `hasMeal`: another payment has brought the meal already. `isOver`: it
 * was handed over, so that no food is to come.
 */
export type PaymentNews<Kept extends Payment = Payment> = {
  payment: Kept;
  end: PaymentEnd;
  hasMeal: boolean;
  isOver?: boolean;
};

/**
 * The payment after its sheet. None is left if no money can move: the bank refused, or the customer
 * closed the sheet unpaid. Only a rejected call says the latter, never an answer "Unknown".
 */
export const endSheet = <Kept extends Payment>(
  payment: Kept,
  gateway: Payment['gateway'] | 'no',
): Kept | undefined => (gateway === 'no' ? undefined : { ...payment, gateway });

/** Whether the services are asked about a payment, at each press and each look of the app. */
export const isAskedAbout = ({ told }: Payment) => told !== 'order' && told !== 'failed';

/** An entry is kept for a day, and until its end is told. Without an answer, a week is enough. */
export const isKept = ({ payment: { told }, age }: SeenPayment) => age < (told ? DAY : 7 * DAY);

/** What a payment means, going by the services' answer and by what the ledger knows. */
function judge({ payment: { gateway, told }, age, answer }: SeenPayment): PaymentEnd | 'open' {
  if (!answer) return told ?? 'open';
  if (answer === 'taken' || answer === 'handed over') return 'order';
  if (answer === 'failed') return 'failed';
  if (age >= DAY) return told ?? 'not placed';
  if (answer !== 'draft') return 'open';
  if (gateway === 'error') return 'unpaid';
  return age >= LATE ? 'not placed' : 'open';
}

/** Whether a payment brings good news now, or may soon bring a meal of this order mode. */
function isHopeful(seen: SeenPayment, modeType: string): boolean {
  const { told, order } = seen.payment;
  const end = judge(seen);
  if (end === 'open') return order.modeType === modeType && seen.age < LATE;
  return end === 'order' && told !== 'order';
}

const isServed = (ledger: Payment[], meal: string) =>
  ledger.some((payment) => payment.meal === meal && payment.told === 'order');

/** Notes in the ledger what a look has brought to light, and finds what the customer is told. */
export function tell<Kept extends Payment>(seen: SeenPayment<Kept>[]) {
  const ledger = seen.map(({ payment }) => payment);
  const news: PaymentNews<Kept>[] = [];
  const open: SeenPayment<Kept>[] = [];
  for (const [i, each] of seen.entries()) {
    const { gateway, told, meal, order } = each.payment;
    // What is on its way to the restaurant has been paid.
    if (each.answer === 'on its way' && gateway !== 'yes') {
      ledger[i] = { ...each.payment, gateway: 'yes' };
    }
    const end = judge(each);
    if (end === 'open') open.push({ ...each, payment: ledger[i] });
    if (end === 'open' || end === told) continue;

    // Bad news waits while another payment may bring the meal.
    const mayHelp = (other: SeenPayment) =>
      other.payment.meal === meal && isHopeful(other, order.modeType);
    if (end !== 'order' && seen.some(mayHelp)) continue;
    // One meal at a time, as the customer reads one message.
    if (news.some(({ payment }) => payment.meal !== meal)) continue;

    const hasMeal = isServed(ledger, meal);
    ledger[i] = { ...ledger[i], told: end };
    const isOver = each.answer === 'handed over';
    // Nothing to say: the customer has the food, or has the meal and no money has moved.
    if ((isOver && !each.isInBasket) || (end === 'unpaid' && hasMeal)) continue;
    news.push({ payment: ledger[i], end, hasMeal, isOver });
  }
  return { ledger, news, open };
}

const isBeingPlaced = ({ payment, age }: SeenPayment) => payment.gateway === 'yes' && age < LATE;

/**
 * What a press on the pay button does after a look. `agreed` has the numbers of the orders for which
 * the customer would rather pay again than wait.
 */
export function press(
  { news, open }: Pick<ReturnType<typeof tell>, 'news' | 'open'>,
  agreed: string[],
) {
  if (news.length > 0) return 'tells';
  if (open.some(isBeingPlaced)) return 'bars';
  return open.every(({ payment }) => agreed.includes(payment.webordernumber)) ? 'pays' : 'asks';
}

/** What a new payment is for: the last meal that hasn't come, or else a new one. */
export function chooseMeal(ledger: Payment[], webOrderNumber: string): string {
  const missing = ledger.findLast(({ meal }) => !isServed(ledger, meal));
  return missing?.meal ?? webOrderNumber;
}
