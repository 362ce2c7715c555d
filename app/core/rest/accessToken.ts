import type { AxiosResponse, InternalAxiosRequestConfig } from 'axios';

import { EnvUtils } from '#/core/config/EnvUtils';
import type { TextPath } from '#/core/config/settingPaths';
import { sha1Hex } from '#/core/platform/ciphers/digests';
import { messageCodeOf } from '#/core/rest/ApiResult';
import { httpInstance, setDefaultHeader } from '#/core/rest/httpInstance';
import { toServerTime } from '#/core/rest/serverTime';
import { withBuiltInFallback } from '#/core/rest/withBuiltInFallback';

const DAY = 24 * 60 * 60 * 1000;

const readMidnight = () => Math.floor(toServerTime(Date.now()) / DAY) * DAY;

/** Fetches an access token for the API, with a proof that changes every day. */
export async function fetchNewAccessToken(): Promise<string> {
  const midnight = readMidnight();
  try {
    return await askForAccessToken(midnight);
  } catch (error) {
    // A refusal tells the services' time, which may be another day than the phone's.
    const newMidnight = readMidnight();
    if (newMidnight === midnight) throw error;
    return askForAccessToken(newMidnight);
  }
}

function askForAccessToken(midnight: number): Promise<string> {
  const secret = EnvUtils.getEnvParamOrThrow('auth.secret');
  const proof = sha1Hex(`${midnight}${EnvUtils.getEnvParamOrThrow('auth.salt')}${secret}`);

  const application = {
    scope: EnvUtils.getEnvParamOrThrow('auth.scope'),
    clientId: EnvUtils.getEnvParamOrThrow('auth.clientId'),
    grantType: EnvUtils.getEnvParamOrThrow('constants.grantTypeCredentials'),
  };
  const proofs = { auth: proof, userId: EnvUtils.getEnvParamOrThrow('auth.userId'), secret };

  return withBuiltInFallback('apiEndpoints.authToken', async (path, options) => {
    const { headers } = await httpInstance.post(path, application, {
      ...options,
      headers: proofs,
      keepsAccessToken: true,
    });
    const token: unknown = headers.access_token;
    if (typeof token !== 'string' || !token) throw new Error('The answer held no access token');
    return token;
  });
}

/** For each status, the setting with the code that asks for a new access token. */
const tokenRefusals: Partial<Record<number, TextPath>> = {
  401: 'constants.invalidToken',
  403: 'constants.tokenExpired',
};

/** Whether the API asks for a new access token. */
export function refusesAccessToken({ status, data }: AxiosResponse) {
  const refusal = tokenRefusals[status];
  return refusal !== undefined && messageCodeOf(data) === EnvUtils.getEnvParamOrThrow(refusal);
}

let renewal: Promise<void> | undefined;

/** Renews the access token for all later requests. Requests refused together share a renewal. */
function renewAccessToken(): Promise<void> {
  renewal ??= fetchNewAccessToken()
    .then((token) => setDefaultHeader('authTokenHeader', token))
    .finally(() => {
      renewal = undefined;
    });
  return renewal;
}

/**
 * Adds the access token to a request. The first one waits until it is fetched: it would be refused
 * otherwise, which costs time with bad reception.
 */
export async function addAccessToken(config: InternalAxiosRequestConfig) {
  const header = EnvUtils.getEnvParamOrThrow('constants.authTokenHeader');
  if (config.keepsAccessToken || config.headers.has(header)) return config;
  await renewAccessToken();
  config.headers.set(header, httpInstance.defaults.headers.common[header]);
  return config;
}

/** Puts a new access token on a request whose own was refused. */
export async function replaceAccessToken({ headers }: InternalAxiosRequestConfig) {
  const header = EnvUtils.getEnvParamOrThrow('constants.authTokenHeader');
  const { common } = httpInstance.defaults.headers;
  // Another request may already have renewed the token.
  if (headers.get(header) === common[header]) await renewAccessToken();
  headers.set(header, common[header]);
}
