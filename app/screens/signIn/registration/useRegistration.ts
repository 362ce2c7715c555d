import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useConfig } from '#/core/config/ConfigProvider';
import { EnvUtils } from '#/core/config/EnvUtils';
import { useRavelin } from '#/core/device/useRavelin';
import { useIsOpen } from '#/core/hooks/useIsOpen';
import { logError } from '#/core/logging/logger';
import { beginSession } from '#/core/member/beginSession';
import { removeTempSsoUser } from '#/core/member/sessionStorage';
import { keyValueStorage } from '#/core/platform/storage/keyValueStorage';
import type { ScreenNames } from '#/core/ScreenNames';
import { errorKeyOf } from '#/core/texts/errorKeyOf';
import type { RouteParams } from '#/navigation/routeParams';
import { useAlert } from '#/providers/AlertProvider';
import { useRecaptcha } from '#/providers/RecaptchaProvider';
import {
  isSession,
  performEmailLogin,
  performProviderLogin,
} from '#/screens/signIn/login/loginRequests';
import { usePostLogin } from '#/screens/signIn/login/usePostLogin';
import {
  register,
  type Registered,
  type RegisterRequest,
} from '#/screens/signIn/registration/register';
import type { RegistrationForm } from '#/screens/signIn/registration/registrationSchema';
import { useExistingEmailAlertUtil } from '#/screens/signIn/useExistingEmailAlertUtil';

const otherAccount = /errorAccountExistWith(Apple|Facebook)/;

/** Sends the registration form and leads the new member on. */
export function useRegistration(params: RouteParams[typeof ScreenNames.signUpEmail]) {
  const { signUpType, ssoInfo } = params.registrationDetails;
  const navigation = useNavigation();
  const { recaptchaSiteKey, isRecaptchaEnabled } = useConfig();
  const { getDeviceHash } = useRavelin();
  const { login, signup } = useRecaptcha();
  const { trackEvent, trackSignUp } = useEventTracker();
  const { displayActivateEmailAlert } = useAlert();
  const { displayExistingEmailAlert } = useExistingEmailAlertUtil();
  const postLoginOrSignUp = usePostLogin();
  const [error, setError] = useState('');
  // If only the sign-in after a registration fails, the next try doesn't register again.
  const registered = useRef<Registered & { address: string }>(undefined);
  const isOpen = useIsOpen();

  async function buildRequest(form: RegistrationForm): Promise<RegisterRequest> {
    const { firstName, lastName, email, phoneNumber, password } = form;
    return {
      firstName,
      lastName,
      email,
      optIn: form.notificationEmail,
      notifications: form.notificationPush,
      termsAndConditions: form.acceptTerms,
      phone: phoneNumber,
      mobileNumber: phoneNumber,
      sessionId: params.sessionId,
      userFrom: signUpType,
      provider: signUpType,
      recaptchaSiteKey,
      captchaResponse: await signup(),
      ...(ssoInfo
        ? {
            id: ssoInfo.id,
            providerToken: ssoInfo.providerToken,
            providerUserId: ssoInfo.providerUserId,
          }
        : { password }),
    };
  }

  function fail(message: string) {
    const isRefusal = message !== '500.error';
    if (!isRefusal || (!ssoInfo && !otherAccount.test(message))) return setError(message);
    if (!isOpen()) return;
    navigation.goBack();
    displayExistingEmailAlert({ message });
  }

  async function welcome(form: RegistrationForm, needsActivation: boolean) {
    if (!ssoInfo) {
      // The registration has just sent an e-mail, so the next one has to wait.
      const key = EnvUtils.getEnvParam('login.firstLoginRequest') ?? 'login.firstLoginRequest';
      await keyValueStorage.setItem(key, 'true').catch(logError);
    }
    trackSignUp(signUpType);
    trackEvent(events.registration_finish, {
      signup_method: signUpType,
      emailPermission: form.notificationEmail,
      pushPermissions: form.notificationPush,
      privacyPolicy: 'Agreed',
    });
    if (!isOpen()) return;
    postLoginOrSignUp(params);
    if (needsActivation) displayActivateEmailAlert();
  }

  /** Signs in to the existing account with this address, if it is this person's. */
  async function findOwnAccount({ email, password = '' }: RegistrationForm, deviceId?: string) {
    const getToken = ssoInfo ? signup : login;
    const captchaResponse = isRecaptchaEnabled ? await getToken() : undefined;
    const check = { siteKey: recaptchaSiteKey, captchaResponse, deviceId };
    const answer =
      ssoInfo && signUpType !== 'email'
        ? await performProviderLogin({ ...ssoInfo, provider: signUpType }, check)
        : await performEmailLogin({ email, password }, check);
    if (!isSession(answer)) return undefined;
    const { user, token, permanentToken } = answer;
    return { tokens: { token, permanentToken }, member: user };
  }

  async function registerOnce(form: RegistrationForm): Promise<Registered> {
    if (registered.current?.address === form.email) return registered.current;
    const deviceId = await getDeviceHash();
    const request = await buildRequest(form);
    // An address that was typed by hand has yet to be confirmed.
    const isEmailConfirmed = ssoInfo?.email?.toLowerCase() === form.email;
    const made = await register(request, { deviceId, isEmailConfirmed }).catch(
      async (refusal: Error) => {
        // The account may come from an earlier try whose answer got lost.
        const isTaken =
          refusal.message === 'signUp.registrationFailedMessage' ||
          otherAccount.test(refusal.message);
        const own = isTaken && (await findOwnAccount(form, deviceId));
        if (!own) throw refusal;
        return own;
      },
    );
    registered.current = { ...made, address: form.email };
    return made;
  }

  async function send(form: RegistrationForm) {
    const { tokens, member } = await registerOnce(form);
    try {
      await beginSession(tokens, member);
    } catch (failure) {
      logError(failure);
      return fail('500.error');
    }
    if (ssoInfo) await removeTempSsoUser().catch(logError);
    await welcome(form, member.checkEmail !== true);
  }

  async function submit(form: RegistrationForm) {
    setError('');
    await send(form).catch((failure: unknown) => fail(errorKeyOf(failure)));
  }

  return { submit, error };
}
