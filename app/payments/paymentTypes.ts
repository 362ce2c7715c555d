/** Where the bank sends a card's letters; `country.value` is an ISO 3166-1 numeric code. */
export type BillingAddress = {
  addressLine1: string;
  addressLine2?: string;
  town: string;
  postcode: string;
  country: { label: string; value: string };
};

export type CardScheme = 'Mastercard' | 'Visa';

/** A card that the member has paid with before, as it is shown. */
export type SavedCard = {
  id: string;
  /** Pays with the card at the gateway. */
  cardToken: string;
  cardLastFour: string;
  cardScheme: CardScheme;
  /** "MM/YY", or empty. */
  endDate: string;
  isExpired: boolean;
  /** One line of text. */
  billingAddress: string;
};

/** The card that the customer wants to pay with. */
export type CardSelectionResult =
  | { type: 'saved-card'; savedCard: SavedCard }
  | { type: 'new-card'; billingAddress: BillingAddress };
