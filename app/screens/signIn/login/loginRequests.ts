import { EnvUtils } from '#/core/config/EnvUtils';
import {
  RecaptchaPredefinedLoginAction,
  RecaptchaPredefinedSignUpAction,
} from '#/core/member/phone/recaptchaActions';
import type { UserRecord } from '#/core/member/userSlice';
import { platformName } from '#/core/platform/app/platformName';
import type { ApiFailure, ApiResult } from '#/core/rest/ApiResult';
import { apiV3, restPost } from '#/core/rest/restRequest';
import type { Provider } from '#/screens/signIn/login/ssoDetails';

/** `token` and `permanentToken` come from the answer's headers. */
export type LoginResponse = { user?: UserRecord; token?: string; permanentToken?: string };

/** A sign-in that has everything a session needs. */
export type Session = Required<LoginResponse>;

type Check = { siteKey: string; captchaResponse?: string; deviceId?: string };

/** Where the sign-in comes from, for the fraud detection; left out without a device id. */
export const describeDevice = (deviceId?: string) =>
  deviceId ? { device: { deviceId, platform: platformName === 'ios' ? 'ios' : 'android' } } : {};

export function isSession(answer: ApiResult<LoginResponse>): answer is Session {
  return 'user' in answer && Boolean(answer.user && answer.token && answer.permanentToken);
}

/** Why a sign-in failed. An answer without a whole session gives no reason of its own. */
export function failureOf(answer: ApiResult<LoginResponse>): ApiFailure {
  return 'error' in answer ? answer : { error: true };
}

export function performEmailLogin(
  credentials: { email: string; password: string },
  { siteKey, captchaResponse, deviceId }: Check,
) {
  return restPost<LoginResponse>(
    EnvUtils.getEnvParamOrThrow('apiEndpoints.login'),
    {
      ...credentials,
      ...(captchaResponse !== undefined && { captchaResponse }),
      ...describeDevice(deviceId),
    },
    {
      headers: {
        'Cache-Control': 'no-store',
        sitekey: siteKey,
        captchaactionname: RecaptchaPredefinedLoginAction,
      },
    },
  );
}

type Identity = {
  provider: Provider;
  providerToken: string;
  providerUserId: string;
  email?: string;
};

/** Signs in with a provider's details. Status 404 means that the service doesn't know them. */
export function performProviderLogin(
  { provider, providerToken, providerUserId, email }: Identity,
  { siteKey, captchaResponse, deviceId }: Check,
) {
  const endpoint = provider === 'apple' ? 'appleLogin' : 'fbLogin';
  return restPost<LoginResponse>(
    EnvUtils.getEnvParamOrThrow(`apiEndpoints.${endpoint}`),
    {
      ...{ provider, providerToken, providerUserId },
      ...(provider === 'apple' && { email }),
      ...(captchaResponse && { captchaResponse }),
      ...describeDevice(deviceId),
    },
    {
      ...apiV3(),
      headers: { sitekey: siteKey, captchaactionname: RecaptchaPredefinedSignUpAction },
    },
  );
}
