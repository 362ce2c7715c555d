import { randomUUID } from 'node:crypto';
import { readFile } from 'node:fs/promises';
import { resolve } from 'node:path';
import { z } from 'zod';
import type { SavedCard } from '../data/members';
import { testCards, type GatewayAnswer, type PaymentSession } from '../data/payments';
import { markPaid } from '../orderPayment';
import type { Route } from '../service';
import type { World } from '../world';

const sentPayment = z.strictObject({
  /** Reference of the session. */
  paymentSession: z.string(),
  method: z.enum(['Card', 'SavedCard', 'ApplePay', 'GooglePay']),
  judoId: z.string(),
  amount: z.string(),
  currency: z.string(),
  /** Of a saved card. */
  cardToken: z.string().optional(),
  /** Where the bank sends a new card's letters. */
  cardAddress: z
    .object({ line1: z.string(), line2: z.string(), town: z.string(), postCode: z.string() })
    .optional(),
  /** Number of a test card, which decides how the payment ends. */
  number: z.string().default(testCards[0].number),
  /** MMYY */
  endDate: z.string().default('1230'),
  /** What the customer answered the bank. */
  isApproved: z.boolean().optional(),
});

type SentPayment = z.output<typeof sentPayment>;

/** The card gateway: its payment page, and what that page sends. */
export const gatewayRoutes: Route[] = [
  {
    method: 'GET',
    path: '/gateway/sheet',
    handle: async () => {
      const page = await readFile(resolve(__dirname, '../assets/paymentSheet.html'), 'utf8');
      const cards = testCards.map(({ number, label }) => ({ number, label }));
      return {
        headers: { 'Content-Type': 'text/html; charset=utf-8' },
        body: page.replace("'test cards'", JSON.stringify(cards)),
      };
    },
  },
  {
    method: 'POST',
    path: '/gateway/pay',
    handle: ({ world, body }) => ({ body: pay(world, sentPayment.parse(body)) }),
  },
  { method: 'GET', path: '/gateway/google-pay', handle: () => ({ body: { isReady: true } }) },
];

function pay(world: World, sent: SentPayment): GatewayAnswer | { asks: true } {
  const session = world.paymentSessions[sent.paymentSession];
  const order = world.orders.find((each) => each.webordernumber === session?.webOrderNumber);
  if (!order || !isAsAgreed(world, order.refid, session, sent)) {
    return { result: 'Error', message: 'The payment is not what its session says' };
  }
  const savedCard = world.cards[session.memberId]?.find(
    (card) => card.cardToken === sent.cardToken,
  );
  if (sent.method === 'SavedCard' && !savedCard) {
    return { result: 'Error', message: 'Unknown card token' };
  }
  const card = testCards.find(({ number }) => number === sent.number);
  if (!card) return { result: 'Declined', message: 'Unknown card' };
  if (card.asks && sent.isApproved === undefined) return { asks: true };
  if (card.asks && !sent.isApproved) return { result: 'Declined', message: 'Not approved' };

  if (card.reservesMoney) {
    const { amount, currency, judoId, method } = sent;
    const { webOrderNumber } = session;
    const lastFour = savedCard?.cardLastFour ?? sent.number.slice(-4);
    world.payments.push({ webOrderNumber, judoId, amount, currency, method, lastFour });
    markPaid(order);
    if (method === 'Card' && session.deviceId) saveCard(world, session.memberId, sent);
    // Each session pays once.
    delete world.paymentSessions[sent.paymentSession];
  }
  return card.answer;
}

function isAsAgreed(
  { restaurants }: World,
  refid: string,
  session: PaymentSession,
  { judoId, amount, currency, method }: SentPayment,
): boolean {
  return (
    restaurants.some((each) => each.refid === refid && each.judopayid === judoId) &&
    session.amount === amount &&
    session.currency === currency &&
    session.isForWallet === method.endsWith('Pay')
  );
}

function saveCard(world: World, memberId: string, { number, endDate, cardAddress }: SentPayment) {
  const cards = (world.cards[memberId] ??= []);
  const cardLastFour = number.slice(-4);
  if (cards.some((card) => card.cardLastFour === cardLastFour && card.endDate === endDate)) return;
  const { line1 = '', line2 = '', town = '', postCode = '' } = cardAddress ?? {};
  const saved: SavedCard = {
    id: randomUUID(),
    cardToken: randomUUID(),
    bank: 'Sandbox Bank',
    cardScheme: number.startsWith('5') ? 'Mastercard' : 'Visa',
    cardLastFour,
    endDate,
    billingAddress: { address1: line1, address2: line2, town, postCode },
  };
  cards.push(saved);
}
