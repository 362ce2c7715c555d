import { useVEXAFoundation } from '#/basket/useVEXAFoundation';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useLatest } from '#/core/utils/useLatest';
import type { PaymentMethod } from '#/payments/paymentTypes';
import { getPaymentTypeForEventTracking, savedCardsRollout } from '#/payments/savedCardsRollout';
import { useFeatureRollout } from '#/payments/useFeatureRollout';

/** What the events of both checkouts need from hooks, read when an event is made. */
export function usePaymentTracking() {
  const { trackEvent, trackPaymentInfo } = useEventTracker();
  const { isEnabled: isSavedCardsEnabled } = useFeatureRollout(savedCardsRollout);
  const getFoundation = useLatest(useVEXAFoundation());

  return {
    trackEvent,
    trackPaymentInfo,
    getPaymentType: (paymentMethod: Pick<PaymentMethod, 'type'>) =>
      getPaymentTypeForEventTracking({ paymentMethod, isSavedCardsEnabled }),
    getFoundationAmount: () => getFoundation().getFoundationAmountForEventTracking(),
  };
}
