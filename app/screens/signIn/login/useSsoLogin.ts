import { useNavigation } from '@react-navigation/native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useConfig } from '#/core/config/ConfigProvider';
import { NetworkUtils } from '#/core/device/NetworkUtils';
import { useRavelin } from '#/core/device/useRavelin';
import { logError, logInfo } from '#/core/logging/logger';
import { useMember } from '#/core/member/MemberProvider';
import { appleSignIn } from '#/core/platform/signIn/appleSignIn';
import type { ApiFailure } from '#/core/rest/ApiResult';
import { errorKeyOf } from '#/core/texts/errorKeyOf';
import { localizeString } from '#/core/texts/localizeString';
import { useAlert } from '#/providers/AlertProvider';
import { getFBUserInfo, logInWithPermissions } from '#/screens/signIn/login/facebookProfile';
import { failureOf, isSession, performProviderLogin } from '#/screens/signIn/login/loginRequests';
import {
  completeSsoDetails,
  type Provider,
  type SsoRegistrationDetails,
} from '#/screens/signIn/login/ssoDetails';
import type { LoginSteps } from '#/screens/signIn/login/useLoginSuccess';
import { useExistingEmailAlertUtil } from '#/screens/signIn/useExistingEmailAlertUtil';
import { useOpenRegistration } from '#/screens/signIn/useOpenRegistration';
import { ALERT_TYPE } from '#/ui-kit/alertTypes';

/** Signs in with Facebook or Apple, or leads on to a registration with what they tell. */
export function useSsoLogin({ setLoggingIn, isOpen, onLoginSuccess }: LoginSteps) {
  const navigation = useNavigation();
  const { recaptchaSiteKey, isRecaptchaEnabled } = useConfig();
  const { displayAlert, displayNoInternetAlert } = useAlert();
  const { trackEvent } = useEventTracker();
  const { getDeviceHash } = useRavelin();
  const { checkEmailExists } = useMember();
  const { displayExistingEmailAlert } = useExistingEmailAlertUtil();
  const openRegistration = useOpenRegistration();

  function showError(messageKey: string) {
    const header = localizeString('login.loginError');
    displayAlert(ALERT_TYPE.ERROR, { header, message: localizeString(messageKey) });
  }

  /** Tells of a refusal; false for somebody unknown, who can register. */
  function handleLoginError({ status }: ApiFailure, provider: Provider): boolean {
    if (status === 404) return false;
    setLoggingIn(false);
    if (isOpen()) {
      showError(
        status === 401 ? `loginAttempt.${provider}TokenInvalid` : 'loginAttempt.serverError',
      );
    }
    return true;
  }

  async function handleSsoRegistration(details: SsoRegistrationDetails) {
    const { provider, firstName, lastName, email, id, providerToken, providerUserId } = details;
    const isKnown = Boolean(email) && (await checkEmailExists(email!));
    if (!isOpen()) return;
    if (isKnown) {
      setLoggingIn(false);
      return displayExistingEmailAlert();
    }
    openRegistration({
      signUpType: provider,
      firstName,
      lastName,
      ...(email && { email }),
      ssoInfo: { id, providerToken, providerUserId, email },
    });
  }

  async function logInAs(details: SsoRegistrationDetails, captchaResponse: string) {
    const { provider } = details;
    const answer = await performProviderLogin(details, {
      siteKey: recaptchaSiteKey,
      captchaResponse: isRecaptchaEnabled ? captchaResponse : undefined,
      deviceId: await getDeviceHash(),
    });
    if (isSession(answer)) {
      trackEvent(events.sign_in_finish, {
        login_method: provider,
        logged_in: true,
        form_status: 'form success',
      });
      return onLoginSuccess(answer, provider).catch((error: unknown) => {
        // The phone couldn't keep the session.
        logError(error);
        handleLoginError({ error: true }, provider);
      });
    }
    if (handleLoginError(failureOf(answer), provider)) return;

    const complete = await completeSsoDetails(details);
    if (!isOpen()) return;
    if (complete) return handleSsoRegistration(complete);
    displayAlert(ALERT_TYPE.ERROR, {
      header: localizeString('loginAttempt.appleSsoDeregisterTitle'),
      message: localizeString('loginAttempt.appleSsoDeregisterMessage'),
    });
    navigation.goBack();
  }

  function trackFailure(provider: Provider, error: unknown) {
    const message = error instanceof Error ? error.message : String(error);
    setLoggingIn(false);
    trackEvent(events.sign_in_finish, {
      login_method: provider,
      logged_in: false,
      form_status: 'form error',
      form_error_messages: message,
    });
    logError(error);
  }

  /** Whether the provider's sheet may open: not over another screen, nor without a connection. */
  async function canAsk(): Promise<boolean> {
    setLoggingIn(true);
    const isConnected = await NetworkUtils.isConnected();
    if (!isOpen()) return false;
    if (isConnected) return true;
    setLoggingIn(false);
    displayNoInternetAlert();
    return false;
  }

  async function onFacebookLogin(captchaResponse: string) {
    if (!(await canAsk())) return;
    try {
      logInfo('Facebook login clicked');
      if (!(await logInWithPermissions())) {
        logInfo('Facebook login result returned "{ isCancelled: true }"');
        return setLoggingIn(false);
      }
      const { accessToken, ...profile } = await getFBUserInfo();
      await logInAs(describe('facebook', profile, accessToken), captchaResponse);
    } catch (error) {
      logInfo('Facebook login error caught');
      trackFailure('facebook', error);
      if (isOpen()) showError(errorKeyOf(error));
    }
  }

  async function onAppleLogin(captchaResponse: string) {
    if (!(await canAsk())) return;
    try {
      logInfo('Apple login started');
      const { user, email, fullName, identityToken } = await appleSignIn.signIn();
      if (!(await appleSignIn.isAuthorized(user))) {
        logInfo('Apple login credentials not authorised');
        return setLoggingIn(false);
      }
      const profile = {
        id: user,
        email: email ?? undefined,
        firstName: fullName?.givenName ?? undefined,
        lastName: fullName?.familyName ?? undefined,
      };
      await logInAs(describe('apple', profile, identityToken ?? ''), captchaResponse);
    } catch (error) {
      logInfo('Apple login error caught');
      trackFailure('apple', error);
    }
  }

  return { onFacebookLogin, onAppleLogin };
}

type Profile = Pick<SsoRegistrationDetails, 'id' | 'email' | 'firstName' | 'lastName'>;

function describe(
  provider: Provider,
  profile: Profile,
  providerToken: string,
): SsoRegistrationDetails {
  return {
    ...profile,
    origin: 'App',
    provider,
    providerToken,
    providerUserId: profile.id,
    userFrom: provider,
  };
}
