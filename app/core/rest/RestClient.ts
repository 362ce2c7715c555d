import { create, isAxiosError, isCancel } from 'axios';
import type { AxiosError, AxiosRequestConfig, AxiosResponse } from 'axios';

import type { BuiltInSettings } from '#/core/config/appConfigurationTables';
import { EnvUtils } from '#/core/config/EnvUtils';
import type { TextPath } from '#/core/config/settingPaths';
import { store } from '#/core/globalStore/store';
import { logError, logInfo } from '#/core/logging/logger';
import { readMemberId } from '#/core/member/readMemberId';
import { getPermanentToken, removeTokens } from '#/core/member/sessionStorage';
import { userSlice } from '#/core/member/userSlice';
import { toBase64 } from '#/core/platform/ciphers/base64';
import { sha1Hex } from '#/core/platform/ciphers/digests';
import { deviceInfo } from '#/core/platform/device/deviceInfo';
import { isRecord } from '#/core/records/isRecord';
import { noAnswer } from '#/core/rest/ApiResult';
import type { ApiFailure, ApiResult } from '#/core/rest/ApiResult';
import { askAsBuiltToo } from '#/core/rest/askAsBuiltToo';
import { setServicesTime, toServicesTime } from '#/core/rest/servicesTime';
import { delay } from '#/core/time/delay';

declare module 'axios' {
  // eslint-disable-next-line @typescript-eslint/no-unused-vars -- has to repeat the original's parameter
  interface AxiosRequestConfig<D> {
    /** Don't renew the API access token if this request is refused. */
    keepsAccessToken?: boolean;
    /** The request carries the stored member's token, but also works without it. */
    hasStoredToken?: boolean;
    /** The id of the member who was signed in when the request was made. */
    askedBy?: string;
  }
}

export type RequestOptions = AxiosRequestConfig;
export type ApiCallback<Body = unknown> = (result: ApiResult<Body>) => void;

const TIME_OUT = 30_000;
const DAY = 24 * 60 * 60 * 1000;

/** The HTTP client for the chain's REST API. */
export const httpInstance = create({
  baseURL: EnvUtils.getEnvParamOrThrow('baseAPIUrl'),
  timeout: TIME_OUT,
});

/** Sets a header for all later requests; the configuration has the header's name. */
function setDefaultHeader(name: keyof BuiltInSettings['constants'], value: string) {
  httpInstance.defaults.headers.common[EnvUtils.getEnvParamOrThrow(`constants.${name}`)] = value;
}

function setCountryCode(countryCode: string) {
  setDefaultHeader('countryCode', countryCode);
}

setCountryCode(EnvUtils.getEnvParamOrThrow('countryCode'));
setDefaultHeader('apiKey', EnvUtils.getEnvParamOrThrow('apiKey'));
setDefaultHeader('codeMarket', EnvUtils.getEnvParamOrThrow('marketCode'));
setDefaultHeader('marketCode', EnvUtils.getEnvParamOrThrow('marketCode'));
setDefaultHeader('langcode', EnvUtils.getEnvParamOrThrow('langcode'));
setDefaultHeader('deviceId', toBase64(deviceInfo.uniqueId()));
EnvUtils.subscribeToAppConfigurationChange('countryCode', setCountryCode);

/** The store's copy of the token is used if the device can't read its own. */
async function memberToken() {
  try {
    return await getPermanentToken();
  } catch (error) {
    logError(error);
    return userSlice.getPermanentToken(store.getState());
  }
}

// Adds the member's token. It is read for each request, so no request carries it after a sign-out,
// and none made before a sign-in carries the new member's. The logout request sets its own.
httpInstance.interceptors.request.use(async (config) => {
  const header = EnvUtils.getEnvParamOrThrow('constants.userAuthToken');
  const hasLeft = config.askedBy !== undefined && config.askedBy !== readMemberId();
  if (hasLeft || config.headers.has(header)) return config;
  const token = await memberToken();
  if (token) {
    config.headers.set(header, token);
    config.hasStoredToken = true;
  }
  return config;
});

const readMidnight = () => Math.floor(toServicesTime(Date.now()) / DAY) * DAY;

/** Fetches an access token for the API, with a proof that changes every day. */
async function fetchNewAccessToken(): Promise<string> {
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

  return askAsBuiltToo('apiEndpoints.authToken', async (path, options) => {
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

/** Whether the answer is a web page, such as a Wi-Fi's log-in page. */
export const isPage = ({ headers }: AxiosResponse) =>
  String(headers['content-type']).includes('text/html');

/**
 * Only a POST's date is reliable: other answers may come from a cache, and a Wi-Fi's log-in page
 * has its own clock.
 */
function readServicesTime(response: AxiosResponse) {
  const isFresh = response.config.method === 'post' && !isPage(response);
  if (isFresh) setServicesTime(response.headers.date);
}

const accessDenied: ApiFailure = { error: true, message: 'global.accessDenied' };

const messageOf = (body: unknown) => (isRecord(body) ? body.message : undefined);

/** For each status, the setting with the code that asks for a new access token. */
const tokenRefusals: Partial<Record<number, TextPath>> = {
  401: 'constants.invalidToken',
  403: 'constants.tokenExpired',
};

function refusesAccessToken({ status, data }: AxiosResponse) {
  const refusal = tokenRefusals[status];
  return refusal !== undefined && messageOf(data) === EnvUtils.getEnvParamOrThrow(refusal);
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

// Fetches the access token before the first request. Otherwise that request would be refused, which
// costs time with bad reception. Axios runs the last interceptor first, so this comes before the
// member's token is read, which may change during the wait.
httpInstance.interceptors.request.use(async (config) => {
  const header = EnvUtils.getEnvParamOrThrow('constants.authTokenHeader');
  if (config.keepsAccessToken || config.headers.has(header)) return config;
  await renewAccessToken();
  config.headers.set(header, httpInstance.defaults.headers.common[header]);
  return config;
});

// Runs first, as another member can sign in while the access token is fetched.
httpInstance.interceptors.request.use((config) => ({ askedBy: readMemberId(), ...config }));

function refusesMember(failure: unknown): failure is AxiosError {
  if (!isAxiosError(failure)) return false;
  const refusal = EnvUtils.getEnvParamOrThrow('constants.invalidUserToken');
  return messageOf(failure.response?.data) === refusal;
}

/** Removes a refused token that belongs to no member, unless a new session has begun since. */
async function forgetStrayToken(refused: unknown) {
  if (refused !== (await memberToken())) return;
  await removeTokens();
  store.dispatch(userSlice.logout());
}

/**
 * Sends a refused request once more if that can help: with a new API access token, or, when nobody
 * is signed in, without the member's token that was refused. Otherwise that token would block even
 * settings and sign-in for ever. All other failures are thrown.
 */
export async function handleHttpError(failure: unknown): Promise<AxiosResponse> {
  if (!isAxiosError(failure) || !failure.response || !failure.config) throw failure;
  const { response, config } = failure;
  readServicesTime(response);

  if (config.hasStoredToken && refusesMember(failure) && !userSlice.getUser(store.getState())) {
    const memberHeader = EnvUtils.getEnvParamOrThrow('constants.userAuthToken');
    logInfo('Invalid token detected but no user found in state');
    await forgetStrayToken(config.headers.get(memberHeader)).catch(logError);
    // `false` also keeps the interceptor from adding the token of a member who signs in now.
    config.headers.set(memberHeader, false);
    return httpInstance.request({ ...config, hasStoredToken: false });
  }

  if (isPage(response)) response.data = accessDenied;
  if (config.keepsAccessToken || !refusesAccessToken(response)) throw failure;

  const header = EnvUtils.getEnvParamOrThrow('constants.authTokenHeader');
  const { common } = httpInstance.defaults.headers;
  // Another request may already have renewed the token.
  if (config.headers.get(header) === common[header]) await renewAccessToken();
  config.headers.set(header, common[header]);
  return httpInstance.request({ ...config, keepsAccessToken: true });
}

httpInstance.interceptors.response.use((response) => {
  readServicesTime(response);
  return response;
}, handleHttpError);

/** Logs no query, headers or bodies, as they may hold secrets or personal details. */
function logFailure(failure: unknown) {
  if (!isAxiosError(failure)) return logError(failure);
  const { config, response } = failure;
  const path = config?.url?.replace(/[?#].*/, '');
  const message = messageOf(response?.data);
  const code = typeof message === 'string' && /^[\w.-]+$/.test(message) ? message : failure.code;
  logInfo([config?.method?.toUpperCase(), path, response?.status, code].filter(Boolean).join(' '));
}

function describeFailure(failure: unknown): ApiFailure {
  const response = isAxiosError(failure) ? failure.response : undefined;
  if (!response?.data) return noAnswer;
  const fields = isRecord(response.data) ? response.data : noAnswer;
  return { ...fields, error: true, status: response.status };
}

/** Reports that the member's token was refused; the app then signs the member out with an alert. */
export async function reportRefusedMember(refused: unknown) {
  // Waits a turn, so that this alert replaces any that the caller shows.
  await delay();
  if (!userSlice.getUser(store.getState())) return;
  // A late answer must not sign out a member who has signed in since.
  if ((refused ?? null) === (await memberToken())) store.dispatch(userSlice.setInvalidToken());
}

async function call<Body>(
  request: Promise<AxiosResponse<Body>>,
  callback: ApiCallback<Body> | undefined,
  readBody = (response: AxiosResponse<Body>) => response.data,
) {
  let result: ApiResult<Body>;
  let failure: unknown;
  try {
    const response = await request;
    // A Wi-Fi's log-in page arrives with status 200.
    const isLoginPage = typeof response.data === 'string' && isPage(response);
    result = isLoginPage ? { ...accessDenied, status: response.status } : readBody(response);
  } catch (error) {
    if (isCancel(error)) return;
    failure = error;
    logFailure(failure);
    result = describeFailure(failure);
  }
  callback?.(result);

  if (refusesMember(failure)) {
    const header = EnvUtils.getEnvParamOrThrow('constants.userAuthToken');
    await reportRefusedMember(failure.config?.headers.get(header));
  }
}

/** The answer's body, with the session from the headers of a sign-in or registration. */
function withSession<Body>({ data, headers }: AxiosResponse<Body>): Body {
  const { token, permanenttoken: permanentToken } = headers;
  return token && permanentToken ? { ...data, token, permanentToken } : data;
}

/**
 * Calls of the REST API with callbacks; use `restGet`, `restPost` and `restPut` instead. Each
 * passes its result to the callback and never rejects; a cancelled call doesn't call back. The
 * body's type isn't checked.
 */
export const RestClient = {
  httpInstance,
  setCountryCode,
  fetchNewAccessToken,

  get<Body = unknown>(url: string, options: RequestOptions, callback?: ApiCallback<Body>) {
    return call(httpInstance.get<Body>(url, options), callback);
  },

  post<Body = unknown>(
    url: string,
    body: unknown,
    options: RequestOptions,
    callback?: ApiCallback<Body>,
  ) {
    return call(httpInstance.post<Body>(url, body, options), callback, withSession);
  },

  put<Body = unknown>(
    url: string,
    body: unknown,
    options: RequestOptions,
    callback?: ApiCallback<Body>,
  ) {
    return call(httpInstance.put<Body>(url, body, options), callback);
  },
};
