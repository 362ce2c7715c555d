import { EnvUtils } from '#/core/config/EnvUtils';
import { logError } from '#/core/logging/logger';
import { RecaptchaPredefinedSignUpAction } from '#/core/member/phone/recaptchaActions';
import type { SessionTokens, UserRecord } from '#/core/member/userSlice';
import { keyValueStorage } from '#/core/platform/storage/keyValueStorage';
import { apiV3, restPost } from '#/core/rest/restRequest';
import type { SignUpType } from '#/navigation/routeParams';
import {
  describeDevice,
  isSession,
  type LoginResponse,
} from '#/screens/signIn/login/loginRequests';
import { getFirstApiError } from '#/screens/signIn/registration/getFirstApiError';

export type RegisterRequest = {
  firstName: string;
  lastName: string;
  email: string;
  optIn: boolean;
  notifications: boolean;
  termsAndConditions: boolean;
  phone?: string;
  mobileNumber?: string;
  sessionId?: string;
  userFrom: SignUpType;
  provider: SignUpType;
  recaptchaSiteKey: string;
  captchaResponse: string;
  password?: string;
  id?: string;
  providerToken?: string;
  providerUserId?: string;
};

function sendRegistration(request: RegisterRequest, deviceId?: string) {
  const isSso = request.provider !== 'email';
  return restPost<LoginResponse>(
    EnvUtils.getEnvParamOrThrow('apiEndpoints.register'),
    { origin: 'App', type: 'Loyalty', ...request, ...describeDevice(deviceId) },
    {
      ...(isSso && apiV3()),
      headers: {
        'Cache-Control': 'no-store',
        sitekey: request.recaptchaSiteKey,
        captchaactionname: RecaptchaPredefinedSignUpAction,
      },
    },
  );
}

/** A new member, and the session that signs them in. */
export type Registered = { tokens: SessionTokens; member: UserRecord };

/**
 * Makes somebody a member; fails with the message code of a refusal. The address that a provider
 * vouches for counts as confirmed.
 */
export async function register(
  request: RegisterRequest,
  { deviceId, isEmailConfirmed }: { deviceId?: string; isEmailConfirmed: boolean },
): Promise<Registered> {
  const answer = await sendRegistration(request, deviceId);
  if (!isSession(answer)) throw new Error(getFirstApiError(answer));

  const { user, token, permanentToken } = answer;
  const { firstName, lastName, email, optIn, phone } = request;
  const member = {
    ...{ firstName, lastName, email, optIn, phone },
    ...user,
    ...(isEmailConfirmed && { checkEmail: true }),
  };
  const lastRequest = EnvUtils.getEnvParamOrThrow('constants.lastEmailRequest');
  keyValueStorage.setItem(lastRequest, new Date().toISOString()).catch(logError);
  return { tokens: { token, permanentToken }, member };
}
