import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useConfig } from '#/core/config/ConfigProvider';
import { useRavelin } from '#/core/device/useRavelin';
import { logError } from '#/core/logging/logger';
import type { ApiFailure } from '#/core/rest/ApiResult';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { useAlert } from '#/providers/AlertProvider';
import {
  attemptsOf,
  getAttemptLimits,
  getAttemptMessage,
  isLocked,
  lockedMessage,
} from '#/screens/signIn/login/loginAttempts';
import { failureOf, isSession, performEmailLogin } from '#/screens/signIn/login/loginRequests';
import type { LoginSteps } from '#/screens/signIn/login/useLoginSuccess';
import { useExistingEmailAlertUtil } from '#/screens/signIn/useExistingEmailAlertUtil';
import { ALERT_TYPE } from '#/ui-kit/alertTypes';

const otherAccounts = [
  'loginAttempt.errorAccountExistWithApple',
  'loginAttempt.errorAccountExistWithFacebook',
];
const wrongCredentials = ['loginAttempt.invalidCredentials', 'signUp.registrationFailedMessage'];

/** After so many failures a new password is offered, whatever the limits are. */
const FAILURES_BEFORE_HELP = 5;

/** Signs in with a password, within limits that are counted on this device for each address. */
export function useEmailLogin({ setLoggingIn, isOpen, onLoginSuccess }: LoginSteps) {
  const navigation = useNavigation();
  const { recaptchaSiteKey, isRecaptchaEnabled } = useConfig();
  const { displayAlert } = useAlert();
  const { trackEvent } = useEventTracker();
  const { getDeviceHash } = useRavelin();
  const { displayExistingEmailAlert } = useExistingEmailAlertUtil();
  const [typedEmail, setEmail] = useState('');
  // Phones' keyboards put a blank behind an address that they suggest.
  const email = typedEmail.trim();
  const [password, setPassword] = useState('');
  const [loginError, setLoginError] = useState('');

  function showNoResponse() {
    const message = localizeString('global.errorNoResponse');
    setLoginError(message);
    if (!isOpen()) return;
    displayAlert(ALERT_TYPE.ERROR, { header: localizeString('login.loginError'), message });
  }

  /** Leads to a new password. With one on its way, the last refusal may be untrue. */
  function forgetPassword(params?: { email: string }) {
    setLoginError('');
    navigation.navigate(ScreenNames.forgotPassword, params);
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
      onCloseCallback: () => forgetPassword(),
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
      setLoginError('');
      await attempts.clear();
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

  return { email, setEmail, password, setPassword, loginError, forgetPassword, onFormLogin };
}
