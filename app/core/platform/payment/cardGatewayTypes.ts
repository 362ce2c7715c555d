/** The gateway's numbers for payment methods and card networks. */
export const GATEWAY_METHOD = { card: 1, applePay: 2, googlePay: 4 } as const;
export const CARD_NETWORK = { visa: 1, mastercard: 2 } as const;

export type GatewayAuthorisation = { token: string; paymentSession: string };

/** The fields that every payment needs, and those that only some methods use. */
export type GatewayConfiguration = {
  /** The id of the restaurant's account. */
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

/** `message` is the gateway's own text; don't show it to customers. */
export type GatewayResponse = {
  result: 'Success' | 'Declined' | 'Error' | 'Unknown';
  message: string;
};

/**
 * Each function opens the gateway's sheet and reserves the amount. It rejects when the call fails,
 * and with "cancelled" in the message when the customer closes the sheet. The real SDK must keep to
 * one rule: a sheet that is closed while the bank processes the payment isn't cancelled, but
 * answers "Unknown".
 */
export type CardGateway = {
  /** Pays with a new card. */
  invokeTransaction: (
    type: 'PreAuth',
    configuration: GatewayConfiguration,
  ) => Promise<GatewayResponse>;
  invokeApplePay: CardGateway['invokeTransaction'];
  invokeGooglePay: CardGateway['invokeTransaction'];
  /** Pays with a saved card; the gateway asks for the security code if it isn't given. */
  performTokenTransaction: (
    mode: 'PreAuth',
    configuration: GatewayConfiguration,
    cardToken: string,
    securityCode: string | undefined,
    cardholderName: string | undefined,
    cardScheme: string,
  ) => Promise<GatewayResponse>;
};
