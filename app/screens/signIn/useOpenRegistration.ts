import { StackActions, useNavigation } from '@react-navigation/native';

import { useConfig } from '#/core/config/ConfigProvider';
import { ScreenNames } from '#/core/ScreenNames';
import type {
  PhoneVerificationParams,
  RegistrationDetails,
  SignInRouteParams,
} from '#/navigation/routeParams';

/**
 * Opens the registration form in place of the current screen; first has the phone number verified,
 * if that is switched on.
 */
export function useOpenRegistration() {
  const navigation = useNavigation();
  const { enablePhoneVerification } = useConfig();

  return function openRegistration(
    registrationDetails: RegistrationDetails,
    signInParams?: SignInRouteParams,
  ) {
    const openForm = (params: object) =>
      navigation.dispatch(StackActions.replace(ScreenNames.signUpEmail, params));
    if (!enablePhoneVerification) return openForm({ ...signInParams, registrationDetails });

    const params: PhoneVerificationParams = {
      ...signInParams,
      registrationDetails,
      otpTriggerSource: 'registration',
      onOtpSuccess: openForm,
    };
    const screen = registrationDetails.email
      ? ScreenNames.validatePhoneNumber
      : ScreenNames.validateEmailAddress;
    navigation.dispatch(
      StackActions.replace(ScreenNames.phoneVerificationStack, { screen, params }),
    );
  };
}
