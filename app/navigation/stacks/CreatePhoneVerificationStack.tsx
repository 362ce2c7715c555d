import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { defaultHeaderOptions } from '#/navigation/headerOptions';
import { RoutePlaceholder } from '#/navigation/RoutePlaceholder';

/** The road to a verified phone number. */
export const CreatePhoneVerificationStack = createNativeStackNavigator({
  screenOptions: defaultHeaderOptions,
  screens: {
    validate_email_address: RoutePlaceholder,
    otp_start: RoutePlaceholder,
    otp_slide_final: RoutePlaceholder,
    phone_verification_modal: RoutePlaceholder,
    otp_verification_successful: RoutePlaceholder,
    otp_skip_modal: RoutePlaceholder,
  },
});
