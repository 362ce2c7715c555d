/** The gateway's own numbers. */
export const GATEWAY_METHOD = { card: 1, applePay: 2, googlePay: 4 } as const;
export const CARD_NETWORK = { visa: 1, mastercard: 2 } as const;

export type GatewayAuthorisation = { token: string; paymentSession: string };

/** What every payment is done with, and what single methods add. */
export type GatewayConfiguration = {
  /** The restaurant's account. */
  judoId: string;
  amount: { value: string; currency: string };
  reference: {
    consumerReference: string;
    paymentReference: string;
    metadata: Record<string, string>;
  };
  uiConfiguration: Record<string, boolean>;
  paymentMethods: number;
  supportedCardNetworks: number;
  isInitialRecurringPayment: boolean;
  isDelayedAuthorisation: boolean;
  threeDSTwoMaxTimeout: number;
  recommendationConfiguration?: { url: string; rsaPublicKey: string; timeout: number };

  applePayConfiguration?: {
    merchantId: string;
    countryCode: string;
    paymentSummaryItems: { label: string; amount: string }[];
  };
  googlePayConfiguration?: {
    countryCode: string;
    environment: 'TEST' | 'PRODUCTION';
    isEmailRequired: boolean;
    isBillingAddressRequired: boolean;
    isShippingAddressRequired: boolean;
    totalPriceStatus: 'FINAL';
  };
  emailAddress?: string;
  cardAddress?: {
    line1: string;
    line2: string;
    town: string;
    postCode: string;
    countryCode: number;
  };
  challengeRequestIndicator?:
    'challengePreferred' | 'challengeAsMandate' | 'noChallenge' | 'noPreference';
  scaExemption?: 'lowValue' | 'transactionRiskAnalysis';
};

/** `message` is the gateway's own text, which is not for customers. */
export type GatewayResponse = {
  result: 'Success' | 'Declined' | 'Error' | 'Unknown';
  message: string;
};

/**
 * Each opens the gateway's own sheet and reserves the amount. They fail when the sheet is closed, with
 * "cancelled" in the message, or when the call breaks off. Whatever plugs in here must keep to this: a sheet
 * that is closed while the bank is at work is no cancel, but answers "Unknown".
 */
export type CardGateway = {
  /** A new card. */
  invokeTransaction: (
    type: 'PreAuth',
    configuration: GatewayConfiguration,
  ) => Promise<GatewayResponse>;
  invokeApplePay: CardGateway['invokeTransaction'];
  invokeGooglePay: CardGateway['invokeTransaction'];
  /** A saved card; the gateway asks for a security code that isn't given. */
  performTokenTransaction: (
    mode: 'PreAuth',
    configuration: GatewayConfiguration,
    cardToken: string,
    securityCode: string | undefined,
    cardholderName: string | undefined,
    cardScheme: string,
  ) => Promise<GatewayResponse>;
};
