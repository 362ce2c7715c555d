import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { localizeString } from '#/core/texts/localizeString';
import type { PhoneVerificationParams } from '#/navigation/routeParams';

/** Reports the steps of a verification together with what it is for. */
export function useStepTracking({ otpTriggerSource }: PhoneVerificationParams) {
  const { trackEvent } = useEventTracker();
  const source = { page_path_name: otpTriggerSource };
  return {
    trackStep: (event: string) => trackEvent(event, source),
    trackRefusal: (messageKey: string, params?: Parameters<typeof localizeString>[1]) =>
      trackEvent(events.phone_verification_error, {
        ...source,
        user_message: localizeString(messageKey, params),
        user_message_key: messageKey,
      }),
  };
}
