import type { CollectBasketInput } from '#/basket/service/CollectBasketInput';
import type { PaymentMethod } from '#/payments/paymentTypes';

/** How an order says that it is paid. */
export const PAYMENT_TYPE = {
  CARD: 'Card',
  APPLE_PAY: 'ApplePay',
  GOOGLE_PAY: 'GooglePay',
} as const satisfies Record<string, CollectBasketInput['payment']['method']>;

/** A saved card is a card, too. */
export function mapPaymentMethod({ type }: PaymentMethod) {
  const wallets = [PAYMENT_TYPE.APPLE_PAY, PAYMENT_TYPE.GOOGLE_PAY];
  return wallets.find((wallet) => wallet === type) ?? PAYMENT_TYPE.CARD;
}
