import { useNavigation } from '@react-navigation/native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { actions } from '#/core/analytics/vocabularies';
import { useOtpSkipCounterStore } from '#/core/member/phone/otpSkipCounterStore';
import { useUpdateUser } from '#/core/member/useUpdateUser';
import { ScreenNames } from '#/core/ScreenNames';
import type { PhoneVerificationParams } from '#/navigation/routeParams';
import { useConfirmedMemberCheck } from '#/screens/checkout/flow/useConfirmedMemberCheck';

/** Has a phone number verified, saves it for the member and returns to the checkout. */
export function useVerifyNumber() {
  const { navigate } = useNavigation();
  const { trackEvent } = useEventTracker();
  const { updateUser } = useUpdateUser();
  const isMemberConfirmed = useConfirmedMemberCheck();

  async function onOtpSuccess(
    { sessionId, phoneNumber }: PhoneVerificationParams,
    isOpen: () => boolean,
  ) {
    await updateUser({ phone: phoneNumber }, sessionId);
    if (!isOpen()) return;
    navigate(ScreenNames.deliveryCheckout, { otpStatus: 'complete' });
    trackEvent(events.checkoutFormFill, { actionName: actions.checkout.contact });
  }

  return function verifyNumber(phoneNumber: string) {
    if (!isMemberConfirmed()) return;
    const { numberOfSkips } = useOtpSkipCounterStore.getState();
    trackEvent(events.checkoutPhoneVerify, { numberOfSkips: String(numberOfSkips) });
    navigate(ScreenNames.phoneVerificationStack, {
      screen: ScreenNames.validatePhoneNumber,
      params: {
        onOtpSuccess,
        otpTriggerSource: 'checkout',
        phoneNumber,
        allowedCountryCodes: ['+44'],
      },
    });
  };
}
