/*
 * Builds the configuration that the gateway takes for one payment, out of the order's request, its
 * session and the circumstances. The fields that all methods share are put together first. The
 * payment method's type then picks the gateway method and a helper, whose fields are spread last
 * and so win over shared ones, as the saved card does with `uiConfiguration`. No state is kept
 * between calls.
 */
import type { RavelinSettings } from '#/core/config/configValues';
import { EnvUtils } from '#/core/config/EnvUtils';
import { convertSettingToNumber } from '#/core/config/settingConverters';
import { buildEnv } from '#/core/platform/app/buildEnv';
import { CARD_NETWORK, GATEWAY_METHOD } from '#/core/platform/payment/cardGatewayTypes';
import type { GatewayConfiguration } from '#/core/platform/payment/cardGatewayTypes';
import { Exemption, ThreeDsChallengePreference } from '#/payments/paymentSession';
import type { PaymentSession, TransactionOptimisation } from '#/payments/paymentSession';
import type { BillingDetails, PaymentRequest } from '#/payments/paymentTypes';

const uiConfiguration = {
  isAVSEnabled: false,
  shouldPaymentMethodsDisplayAmount: true,
  shouldPaymentButtonDisplayAmount: true,
  shouldPaymentMethodsVerifySecurityCode: false,
  shouldAskForBillingInformation: false,
};

/**
 * The keys are `unknown` so that any text from the service can be looked up. A value that isn't
 * listed gives undefined instead of a type error or a throw.
 */
const challenges = new Map<unknown, GatewayConfiguration['challengeRequestIndicator']>([
  [ThreeDsChallengePreference.ChallengeRequested, 'challengePreferred'],
  [ThreeDsChallengePreference.ChallengeRequestedAsMandate, 'challengeAsMandate'],
  [ThreeDsChallengePreference.NoChallengeRequested, 'noChallenge'],
  [ThreeDsChallengePreference.NoPreference, 'noPreference'],
]);

const exemptions = new Map<unknown, GatewayConfiguration['scaExemption']>([
  [Exemption.LowValue, 'lowValue'],
  [Exemption.TransactionRiskAnalysis, 'transactionRiskAnalysis'],
]);

/** Only the text "false" means real money. */
export const isGatewaySandboxed = () => EnvUtils.getEnvParam('judopay.sandbox') !== 'false';

/**
 * Takes the same `amount` text that goes into the shared fields, so the sum on Apple's sheet is
 * the sum that is reserved.
 */
function forApplePay(amount: string): Partial<GatewayConfiguration> {
  return {
    applePayConfiguration: {
      merchantId: buildEnv('APPLEPAY_MERCHANT_ID'),
      countryCode: EnvUtils.getEnvParamOrThrow('judopay.countryId'),
      paymentSummaryItems: [{ label: 'VEXA Order', amount }],
    },
  };
}

/**
 * The environment follows the setting that `payAtGateway` also opens the gateway with, so the two
 * are both for tests or both for real money.
 */
function forGooglePay(): Partial<GatewayConfiguration> {
  return {
    googlePayConfiguration: {
      countryCode: EnvUtils.getEnvParamOrThrow('judopay.countryId'),
      environment: isGatewaySandboxed() ? 'TEST' : 'PRODUCTION',
      isEmailRequired: false,
      isBillingAddressRequired: false,
      isShippingAddressRequired: false,
      totalPriceStatus: 'FINAL',
    },
  };
}

/**
 * Without billing details the challenge is still asked for as a mandate, and only the e-mail
 * address and card address are left out.
 */
function forNewCard(billing?: BillingDetails | null): Partial<GatewayConfiguration> {
  const challenge = { challengeRequestIndicator: 'challengeAsMandate' } as const;
  if (!billing) return challenge;
  const { emailAddress, addressLine1, addressLine2, town, postcode, countryCode } = billing;
  const cardAddress = { line1: addressLine1, line2: addressLine2, town, postCode: postcode };
  return { ...challenge, emailAddress, cardAddress: { ...cardAddress, countryCode } };
}

/**
 * The spread replaces the shared `uiConfiguration` as a whole, hence the copy with the security
 * code question added. No advice at all gives 'challengeAsMandate', while advice with a null or
 * unlisted preference gives undefined. For example, 'LowValue' with 'NoPreference' becomes
 * 'lowValue' and 'noPreference'.
 */
function forSavedCard(advice?: TransactionOptimisation | null): Partial<GatewayConfiguration> {
  return {
    uiConfiguration: { ...uiConfiguration, shouldAskForCSC: true },
    challengeRequestIndicator: advice
      ? challenges.get(advice.threeDSChallengePreference)
      : 'challengeAsMandate',
    scaExemption: exemptions.get(advice?.exemption),
  };
}

type Circumstances = {
  /** The restaurant's account at the gateway. */
  judoId: string;
  currency: string;
  metadata: Record<string, string>;
  ravelin?: Partial<RavelinSettings>;
};

/** What the gateway is told to do for an order, in the session that was opened for it. */
export function getGatewayConfiguration(
  { paymentMethod, amount, billingDetails }: PaymentRequest,
  { consumerReference, paymentReference, transactionOptimisation }: PaymentSession,
  { judoId, currency, metadata, ravelin }: Circumstances,
): GatewayConfiguration {
  // `ravelin` may be missing as a whole or in part; the empty object turns both cases into
  // undefined fields.
  const {
    recommendationEndpoint: url,
    rsaKey: rsaPublicKey,
    recommendationTimeout,
  } = ravelin ?? {};
  // The two card networks are flags joined by a bitwise "or", so both are accepted. The
  // recommendation block needs the address and the key together: with just one of them it stays
  // undefined.
  const common = {
    judoId,
    amount: { value: amount, currency },
    reference: { consumerReference, paymentReference, metadata },
    uiConfiguration,
    supportedCardNetworks: CARD_NETWORK.visa | CARD_NETWORK.mastercard,
    isInitialRecurringPayment: false,
    isDelayedAuthorisation: false,
    threeDSTwoMaxTimeout: 30,
    recommendationConfiguration:
      url && rsaPublicKey
        ? { url, rsaPublicKey, timeout: convertSettingToNumber(recommendationTimeout) }
        : undefined,
  };

  // The cases cover the whole union and there is no default, so under strict null checks a new
  // payment type fails to compile here until it is handled.
  switch (paymentMethod.type) {
    case 'ApplePay':
      return { ...common, paymentMethods: GATEWAY_METHOD.applePay, ...forApplePay(amount) };
    case 'GooglePay':
      return { ...common, paymentMethods: GATEWAY_METHOD.googlePay, ...forGooglePay() };
    case 'Card':
      return { ...common, paymentMethods: GATEWAY_METHOD.card, ...forNewCard(billingDetails) };
    case 'SavedCard':
      return {
        ...common,
        paymentMethods: GATEWAY_METHOD.card,
        ...forSavedCard(transactionOptimisation),
      };
  }
}
