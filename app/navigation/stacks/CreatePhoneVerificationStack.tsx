import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { defaultHeaderOptions } from '#/navigation/header/headerOptions';
import { lazyScreen } from '#/navigation/lazyScreen';
import { withDoubleTapShield } from '#/navigation/shields/withDoubleTapShield';
import { colors } from '#/ui-kit/theme/theme';

const ErrorModal = lazyScreen(
  async () => (await import('#/screens/phoneVerification/ErrorModal')).ErrorModal,
);
const OTPSkipModal = lazyScreen(
  async () => (await import('#/screens/phoneVerification/OTPSkipModal')).OTPSkipModal,
);
const SuccessScreen = lazyScreen(
  async () => (await import('#/screens/phoneVerification/SuccessScreen')).SuccessScreen,
);
const ValidateEmailAddressScreen = lazyScreen(
  async () =>
    (await import('#/screens/phoneVerification/ValidateEmailAddressScreen'))
      .ValidateEmailAddressScreen,
);
const ValidatePhoneNumberScreen = lazyScreen(
  async () =>
    (await import('#/screens/phoneVerification/ValidatePhoneNumberScreen'))
      .ValidatePhoneNumberScreen,
);
const VerificationCodeScreen = lazyScreen(
  async () =>
    (await import('#/screens/phoneVerification/VerificationCodeScreen')).VerificationCodeScreen,
);

const titled = (key: string) => () => ({ title: localizeString(`phoneVerification.${key}`) });

const modal = {
  presentation: 'transparentModal',
  headerShown: false,
  contentStyle: { backgroundColor: 'transparent' },
} as const;

/** The screens that lead to a verified phone number. */
export const CreatePhoneVerificationStack = createNativeStackNavigator({
  screenOptions: {
    ...defaultHeaderOptions,
    headerStyle: { backgroundColor: colors.white },
    headerShadowVisible: false,
    contentStyle: { backgroundColor: colors.white },
  },
  screenLayout: withDoubleTapShield,
  screens: {
    [ScreenNames.validateEmailAddress]: {
      screen: ValidateEmailAddressScreen,
      options: titled('emailScreenTitle'),
    },
    [ScreenNames.validatePhoneNumber]: {
      screen: ValidatePhoneNumberScreen,
      options: titled('phoneNumberScreenTitle'),
    },
    [ScreenNames.verificationCode]: {
      screen: VerificationCodeScreen,
      options: titled('verificationCodeScreenTitle'),
    },
    [ScreenNames.phoneVerificationModal]: { screen: ErrorModal, options: modal },
    [ScreenNames.phoneVerificationSuccess]: {
      screen: SuccessScreen,
      options: titled('successScreenHeader'),
    },
    [ScreenNames.otpSkipModal]: { screen: OTPSkipModal, options: modal },
  },
});
