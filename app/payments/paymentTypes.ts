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

/** How the customer wants to pay. */
export type PaymentMethod =
  | { type: 'ApplePay' }
  | { type: 'GooglePay' }
  /** A card that is typed in. */
  | { type: 'Card' }
  | { type: 'SavedCard'; card: { id: string; scheme: CardScheme; token: string } };

/** What the bank is told of a new card's owner. */
export type BillingDetails = {
  emailAddress: string;
  addressLine1: string;
  addressLine2: string;
  town: string;
  postcode: string;
  /** ISO 3166-1 numeric. */
  countryCode: number;
};

/** An order that the services have taken and that is to be paid. */
export type PaymentRequest = {
  paymentMethod: PaymentMethod;
  /** The order's total as its request has it, with two decimals. */
  amount: string;
  /** Web order number. */
  webOrderId: string;
  /** For a new card. */
  billingDetails?: BillingDetails | null;
};

/** Reserves an order's amount; fails with a `PaymentError`. */
export type MakePayment = (request: PaymentRequest) => Promise<void>;
