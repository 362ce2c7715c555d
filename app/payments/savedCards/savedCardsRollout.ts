import type { PaymentMethod } from '#/payments/paymentTypes';
import type { RolloutNames } from '#/payments/savedCards/useFeatureRollout';

/** What decides who has saved cards. */
export const savedCardsRollout: RolloutNames = {
  featureFlagName: 'enableSavedCards',
  rolloutEmailRegexSettingName: 'savedCardsRolloutEmailRegex',
  rolloutPercentageSettingName: 'savedCardsRolloutPercentage',
};

type Payment = { paymentMethod: Pick<PaymentMethod, 'type'>; isSavedCardsEnabled: boolean };

/** The payment method's name in analytics; cards are "new" only where there can be saved ones. */
export function getPaymentTypeForEventTracking({ paymentMethod, isSavedCardsEnabled }: Payment) {
  const { type } = paymentMethod;
  return type === 'Card' && isSavedCardsEnabled ? 'NewCard' : type;
}
