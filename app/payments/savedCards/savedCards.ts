import type { CardScheme, PaymentMethod, SavedCard } from '#/payments/paymentTypes';

type FetchedAddress = Partial<
  Record<'address1' | 'address2' | 'town' | 'postCode', string | null>
> | null;

/** A card as the payments service has it. */
export type FetchedCard = {
  id: string;
  cardToken: string;
  cardScheme: CardScheme;
  cardLastFour: string;
  /** MMYY */
  endDate?: string | null;
  billingAddress?: FetchedAddress;
};

/** "MM/YY", or nothing for what is no date. */
export function formatEndDate(endDate?: string | null): string {
  return endDate?.length === 4 ? `${endDate.slice(0, 2)}/${endDate.slice(2)}` : '';
}

/** Whether a card's last month (MMYY) is over, by the calendar of UTC. */
export function isCardExpired(endDate: string | null | undefined, now: number): boolean {
  const [month, year] = formatEndDate(endDate).split('/').map(Number);
  // A date that can't be read is the bank's to judge.
  if (!(month >= 1 && month <= 12)) return false;
  return now >= Date.UTC(2000 + year, month);
}

export function flattenBillingAddress(address?: FetchedAddress): string {
  const { address1, address2, town, postCode } = address ?? {};
  return [address1, address2, town, postCode].filter(Boolean).join(', ');
}

/** A card as the screens show it at this moment. */
export function mapSavedCard(card: FetchedCard, now: number): SavedCard {
  const { id, cardToken, cardLastFour, cardScheme, endDate, billingAddress } = card;
  return {
    ...{ id, cardToken, cardLastFour, cardScheme },
    endDate: formatEndDate(endDate),
    isExpired: isCardExpired(endDate, now),
    billingAddress: flattenBillingAddress(billingAddress),
  };
}

/** Name of the scheme's icon; none for a scheme that the app doesn't know. */
export function getSavedCardIcon({ cardScheme }: Pick<SavedCard, 'cardScheme'>) {
  switch (cardScheme) {
    case 'Mastercard':
      return 'mastercard';
    case 'Visa':
      return 'visa';
    default:
      return undefined;
  }
}

/** To pay with a saved card. */
export const toPaymentMethod = ({ id, cardScheme, cardToken }: SavedCard): PaymentMethod => ({
  type: 'SavedCard',
  card: { id, scheme: cardScheme, token: cardToken },
});
