import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useConfig } from '#/core/config/ConfigProvider';
import { EnvUtils } from '#/core/config/EnvUtils';
import { useRavelin } from '#/core/device/useRavelin';
import { logError } from '#/core/logging/logger';
import { beginSession } from '#/core/member/beginSession';
import { fetchUser } from '#/core/member/memberCalls';
import { isApiFailure, type ApiFailure } from '#/core/rest/ApiResult';
import { restPost } from '#/core/rest/restRequest';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { useDiscounts } from '#/discounts/DiscountsProvider';
import { CountryEnum } from '#/discounts/discountTypes';
import type { SignInRouteParams } from '#/navigation/routeParams';
import { useAlert } from '#/providers/AlertProvider';
import {
  attemptsOf,
  getAttemptLimits,
  getAttemptMessage,
  isLocked,
  lockedMessage,
} from '#/screens/signIn/login/loginAttempts';
import {
  failureOf,
  isSession,
  performEmailLogin,
  type Session,
} from '#/screens/signIn/login/loginRequests';
import { usePostLogin } from '#/screens/signIn/login/usePostLogin';
import { useSsoLogin } from '#/screens/signIn/login/useSsoLogin';
import { useExistingEmailAlertUtil } from '#/screens/signIn/useExistingEmailAlertUtil';
import { ALERT_TYPE } from '#/ui-kit/alertTypes';

/** The sign-in providers, as events and requests name them. */
export const providers = { facebook: 'facebook', apple: 'apple' } as const;

const otherAccounts = [
  'loginAttempt.errorAccountExistWithApple',
  'loginAttempt.errorAccountExistWithFacebook',
];
const wrongCredentials = ['loginAttempt.invalidCredentials', 'signUp.registrationFailedMessage'];

/** After so many failures a new password is offered, whatever the limits are. */
const FAILURES_BEFORE_HELP = 5;

/** Signs a member in, within limits that are counted on this device for each address. */
export function useLogin() {
  const navigation = useNavigation();
  const { params } = useRoute() as { params?: SignInRouteParams };
  const { recaptchaSiteKey, isRecaptchaEnabled } = useConfig();
  const { displayAlert, displayActivateEmailAlert } = useAlert();
  const { trackEvent } = useEventTracker();
  const { getDeviceHash } = useRavelin();
  const { refetch: refetchDiscounts } = useDiscounts();
  const { displayExistingEmailAlert } = useExistingEmailAlertUtil();
  const postLoginOrSignUp = usePostLogin();

  const [email, setEmail] = useState('');
  const [password, setPassword] = useState('');
  const [loggingIn, showLoggingIn] = useState(false);
  const [loginError, setLoginError] = useState('');
  // The flag that is drawn comes too late for a quick second press.
  const isBusy = useRef(false);
  const open = useRef(new AbortController());

  useEffect(() => {
    open.current = new AbortController();
    return () => open.current.abort();
  }, []);

  /** Whether the screen is still open: a late answer must not lead to another screen. */
  const isOpen = () => !open.current.signal.aborted;

  function setLoggingIn(next: boolean) {
    isBusy.current = next;
    showLoggingIn(next);
  }

  /** Takes the busy flag; false when a press before this one has it. */
  function takeTurn(): boolean {
    if (isBusy.current) return false;
    setLoggingIn(true);
    return true;
  }

  async function onLoginSuccess(session: Session, provider?: keyof typeof providers) {
    const { user, token, permanentToken } = session;
    setLoginError('');
    await attemptsOf(email).clear();
    await beginSession({ token, permanentToken }, user);
    void refetchDiscounts(CountryEnum.GB);

    if (provider || user.checkEmail) {
      await fetchUser(user);
      if (isOpen()) postLoginOrSignUp(params);
    } else if (isOpen()) {
      navigation.goBack();
      displayActivateEmailAlert();
    }
  }

  function showNoResponse() {
    const message = localizeString('global.errorNoResponse');
    setLoginError(message);
    if (!isOpen()) return;
    displayAlert(ALERT_TYPE.ERROR, { header: localizeString('login.loginError'), message });
  }

  async function countFailure() {
    const limits = getAttemptLimits();
    const count = await attemptsOf(email).add();
    const needsHelp = count === FAILURES_BEFORE_HELP && count >= limits.level1;
    setLoginError(needsHelp ? lockedMessage(limits.interval1) : getAttemptMessage(count, limits));
    if (!needsHelp || !isOpen()) return;
    displayAlert(ALERT_TYPE.ERROR, {
      message: localizeString('loginAttempt.tryLater'),
      buttonText: localizeString('loginAttempt.tryLaterButton'),
      onCloseCallback: () => navigation.navigate(ScreenNames.forgotPassword),
    });
  }

  async function onLoginFailure(failure: ApiFailure) {
    const { message = '' } = failure;
    trackEvent(events.sign_in_finish, {
      login_method: 'email',
      logged_in: false,
      form_status: 'form error',
      form_error_messages: message,
    });
    if (wrongCredentials.includes(message)) return countFailure();
    if (!otherAccounts.includes(message)) return showNoResponse();
    if (!isOpen()) return;
    navigation.goBack();
    displayExistingEmailAlert(failure);
  }

  async function tryToLogIn(captchaResponse: string) {
    const attempts = attemptsOf(email);
    await attempts.clearOfOtherDays();
    const count = await attempts.readCount();
    const limits = getAttemptLimits();
    if (isLocked(count, await attempts.secondsSinceLast(), limits)) {
      setLoginError(getAttemptMessage(count, limits));
      return setLoggingIn(false);
    }

    const deviceId = await getDeviceHash();
    const answer = await performEmailLogin(
      { email, password },
      {
        siteKey: recaptchaSiteKey,
        captchaResponse: isRecaptchaEnabled ? captchaResponse : undefined,
        deviceId,
      },
    );
    if (isSession(answer)) {
      trackEvent(events.sign_in_finish, {
        login_method: 'email',
        logged_in: true,
        form_status: 'form success',
      });
      return onLoginSuccess(answer);
    }
    // Waits until the failure is counted, as the next press is judged by the new count.
    await onLoginFailure(failureOf(answer));
    setLoggingIn(false);
  }

  async function onFormLogin(captchaResponse: string) {
    setLoggingIn(true);
    try {
      await tryToLogIn(captchaResponse);
    } catch (error) {
      logError(error);
      setLoggingIn(false);
      showNoResponse();
    }
  }

  /** Asks for the e-mail that lets a member choose a new password; rejects with a message code. */
  function onForgotPasswordPress(address: string): Promise<void> {
    return new Promise((resolve, reject) => {
      const { signal } = open.current;
      const url = EnvUtils.getEnvParamOrThrow('apiEndpoints.forgotPassword');
      void restPost(url, { email: address }, { signal }).then((answer) => {
        if (signal.aborted) return;
        if (!isApiFailure(answer)) return resolve();
        const { message = '500.error' } = answer;
        if (!/(Facebook|Apple)ChangePwd/.test(message)) return reject(new Error(message));
        // Closes this screen and the sign-in under it.
        navigation.goBack();
        navigation.goBack();
        displayExistingEmailAlert(answer, localizeString('global.forgotPassword'));
      });
    });
  }

  const ssoLogin = useSsoLogin({ setLoggingIn, isOpen, onLoginSuccess });

  return {
    email,
    setEmail,
    password,
    setPassword,
    loggingIn,
    setLoggingIn,
    takeTurn,
    loginError,
    onFormLogin,
    ...ssoLogin,
    onForgotPasswordPress,
    postLoginOrSignUp,
  };
}
