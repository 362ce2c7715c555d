import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { logError } from '#/core/logging/logger';
import { appleSignIn } from '#/core/platform/signIn/appleSignIn';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import type { ScreenProps, SignUpType } from '#/navigation/routeParams';
import { useRecaptcha } from '#/providers/RecaptchaProvider';
import { useLogin } from '#/screens/signIn/login/useLogin';
import { SignInFrame } from '#/screens/signIn/SignInFrame';
import { useOpenRegistration } from '#/screens/signIn/useOpenRegistration';
import { Button } from '#/ui-kit/components/buttons/Button';
import { FormButton } from '#/ui-kit/forms/FormButton';
import { spacing } from '#/ui-kit/theme/theme';

export const testIds = {
  appleSignUp: 'Button:AppleSignup',
  facebookSignUp: 'Button:FacebookSignup',
  emailSignUp: 'Button:EmailSignup',
  goToLogin: 'Text:GoToLogin',
} as const;

function useAppleSupport(): boolean {
  const [isSupported, setIsSupported] = useState(false);
  useEffect(() => {
    appleSignIn.isSupported().then(setIsSupported, logError);
  }, []);
  return isSupported;
}

/** Where everything that needs a member begins: sign up, or go on to the sign-in. */
export function SignUpScreen({ route }: ScreenProps<typeof ScreenNames.signUp>) {
  const navigation = useNavigation();
  const { trackEvent, trackSignUp } = useEventTracker();
  const { signup } = useRecaptcha();
  const { loggingIn, takeTurn, onAppleLogin, onFacebookLogin } = useLogin();
  const openRegistration = useOpenRegistration();
  const hasApple = useAppleSupport();

  function signUpByEmail() {
    if (!takeTurn()) return;
    trackSignUp('email');
    trackEvent(events.sign_up_with_email);
    openRegistration({ signUpType: 'email' }, route.params);
  }

  async function signUpWith(provider: Exclude<SignUpType, 'email'>) {
    if (!takeTurn()) return;
    const token = await signup();
    trackSignUp(provider);
    if (provider === 'apple') {
      trackEvent(events.continue_with_apple);
      await onAppleLogin(token);
    } else {
      trackEvent(events.continue_with_facebook);
      await onFacebookLogin(token);
    }
  }

  function goToLogin() {
    trackEvent(events.sign_in_start, { login_method: 'email' });
    navigation.dispatch(StackActions.replace(ScreenNames.signInEmail, route.params));
  }

  return (
    <SignInFrame
      title={localizeString('signUp.title')}
      instructions={localizeString('signUp.instructions')}
      question={localizeString('signUp.alreadyAMember')}
      linkText={localizeString('signUp.login')}
      onLinkPress={goToLogin}
      linkTestID={testIds.goToLogin}
    >
      <View style={styles.buttons}>
        {hasApple ? (
          <FormButton
            text={localizeString('signUp.apple')}
            isValid
            validBackgroundColor="oxbowBlack"
            isLoading={loggingIn}
            onPress={() => void signUpWith('apple')}
            testID={testIds.appleSignUp}
          />
        ) : null}
        <FormButton
          text={localizeString('signUp.facebook')}
          isValid
          validBackgroundColor="facebookBlue"
          isLoading={loggingIn}
          onPress={() => void signUpWith('facebook')}
          testID={testIds.facebookSignUp}
        />
        <Button
          type="tertiary"
          text={localizeString('signUp.signUpWithEmail')}
          disabled={loggingIn}
          onPress={signUpByEmail}
          testID={testIds.emailSignUp}
        />
      </View>
    </SignInFrame>
  );
}

const styles = StyleSheet.create({ buttons: { gap: spacing.small } });
