import { create, isAxiosError, isCancel } from 'axios';
import type { AxiosError, AxiosRequestConfig, AxiosResponse } from 'axios';

import type { BuiltInSettings } from '#/core/config/appConfigurationTables';
import { EnvUtils } from '#/core/config/EnvUtils';
import type { TextPath } from '#/core/config/settingPaths';
import { store } from '#/core/globalStore/store';
import { logError, logInfo } from '#/core/logging/logger';
import { readMemberId } from '#/core/member/readMemberId';
import { getPermanentToken, removeTokens } from '#/core/member/sessionStorage';
import {
  getPermanentToken as getTokenInStore,
  getUser,
  logout,
  setInvalidToken,
} from '#/core/member/userSlice';
import { toBase64 } from '#/core/platform/ciphers/base64';
import { sha1Hex } from '#/core/platform/ciphers/digests';
import { deviceInfo } from '#/core/platform/device/deviceInfo';
import { isRecord } from '#/core/records/isRecord';
import { noAnswer } from '#/core/rest/ApiResult';
import type { ApiFailure, ApiResult } from '#/core/rest/ApiResult';
import { askAsBuiltToo } from '#/core/rest/askAsBuiltToo';
import { setServicesTime } from '#/core/rest/servicesTime';
import { delay } from '#/core/time/delay';

declare module 'axios' {
  // eslint-disable-next-line @typescript-eslint/no-unused-vars -- has to repeat the original's parameter
  interface AxiosRequestConfig<D> {
    /** A refused API access token is not renewed for this request. */
    keepsAccessToken?: boolean;
    /** The request was given the stored member's token, and makes sense without it, too. */
    hasStoredToken?: boolean;
    /** Id of the member who was signed in when the request was made. */
    askedBy?: string;
  }
}

export type RequestOptions = AxiosRequestConfig;
export type ApiCallback<Body = unknown> = (result: ApiResult<Body>) => void;

const TIME_OUT = 30_000;
const DAY = 24 * 60 * 60 * 1000;

/** The one HTTP client of the chain's REST API. */
export const httpInstance = create({
  baseURL: EnvUtils.getEnvParamOrThrow('baseAPIUrl'),
  timeout: TIME_OUT,
});

/** Sets a header for all later requests; the configuration holds the header's name. */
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

/** The store's copy serves while the device refuses its own. */
async function memberToken() {
  try {
    return await getPermanentToken();
  } catch (error) {
    logError(error);
    return getTokenInStore(store.getState());
  }
}

// The token is read for each request, so none goes out after a sign-out, nor that of the next member. The
// logout request, which still needs it, brings its own.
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

/** A fresh access token for the API, which knows the app by a proof that changes every day. */
async function fetchNewAccessToken(): Promise<string> {
  const midnight = Math.floor(Date.now() / DAY) * DAY;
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

/** Whether a web page came in place of an answer, such as the one where a Wi-Fi wants a log-in. */
export const isPage = ({ headers }: AxiosResponse) =>
  String(headers['content-type']).includes('text/html');

const accessDenied: ApiFailure = { error: true, message: 'global.accessDenied' };

const messageOf = (body: unknown) => (isRecord(body) ? body.message : undefined);

/** Settings with the codes that ask for a new access token, by the status they come with. */
const tokenRefusals: Partial<Record<number, TextPath>> = {
  401: 'constants.invalidToken',
  403: 'constants.tokenExpired',
};

function refusesAccessToken({ status, data }: AxiosResponse) {
  const refusal = tokenRefusals[status];
  return refusal !== undefined && messageOf(data) === EnvUtils.getEnvParamOrThrow(refusal);
}

let renewal: Promise<void> | undefined;

/** Gives all later requests a fresh access token. Requests refused together share one renewal. */
function renewAccessToken(): Promise<void> {
  renewal ??= fetchNewAccessToken()
    .then((token) => setDefaultHeader('authTokenHeader', token))
    .finally(() => {
      renewal = undefined;
    });
  return renewal;
}

// The start's first requests would be refused, and a customer with bad reception wait for that, too.
// It comes before the member's token, which can change meanwhile: the last interceptor runs first.
httpInstance.interceptors.request.use(async (config) => {
  const header = EnvUtils.getEnvParamOrThrow('constants.authTokenHeader');
  if (config.keepsAccessToken || config.headers.has(header)) return config;
  await renewAccessToken();
  config.headers.set(header, httpInstance.defaults.headers.common[header]);
  return config;
});

// Runs first: the access token may take a while, in which somebody else can sign in.
httpInstance.interceptors.request.use((config) => ({ askedBy: readMemberId(), ...config }));

function refusesMember(failure: unknown): failure is AxiosError {
  if (!isAxiosError(failure)) return false;
  const refusal = EnvUtils.getEnvParamOrThrow('constants.invalidUserToken');
  return messageOf(failure.response?.data) === refusal;
}

/** Forgets a refused token that no member goes with, unless somebody has begun a session since. */
async function forgetStrayToken(refused: unknown) {
  if (refused !== (await memberToken())) return;
  await removeTokens();
  store.dispatch(logout());
}

/**
 * Renews a refused API access token and sends the request once more. So it does without a refused
 * member's token when nobody is signed in: settings and sign-in would be refused for ever. Any other
 * failure stands.
 */
export async function handleHttpError(failure: unknown): Promise<AxiosResponse> {
  if (!isAxiosError(failure) || !failure.response || !failure.config) throw failure;
  const { response, config } = failure;

  if (config.hasStoredToken && refusesMember(failure) && !getUser(store.getState())) {
    const memberHeader = EnvUtils.getEnvParamOrThrow('constants.userAuthToken');
    logInfo('Invalid token detected but no user found in state');
    await forgetStrayToken(config.headers.get(memberHeader)).catch(logError);
    // False also keeps the token of whoever signs in meanwhile out of it.
    config.headers.set(memberHeader, false);
    return httpInstance.request({ ...config, hasStoredToken: false });
  }

  if (isPage(response)) response.data = accessDenied;
  if (config.keepsAccessToken || !refusesAccessToken(response)) throw failure;

  const header = EnvUtils.getEnvParamOrThrow('constants.authTokenHeader');
  const { common } = httpInstance.defaults.headers;
  // Another request may have renewed the token since this one was sent.
  if (config.headers.get(header) === common[header]) await renewAccessToken();
  config.headers.set(header, common[header]);
  return httpInstance.request({ ...config, keepsAccessToken: true });
}

httpInstance.interceptors.response.use((response) => {
  // Anything but a POST may be answered from a cache, and a Wi-Fi's log-in page has a clock of its own.
  const isFresh = response.config.method === 'post' && !isPage(response);
  if (isFresh) setServicesTime(response.headers.date);
  return response;
}, handleHttpError);

/** Only what can't hold a secret or a personal detail: no query, no headers, no bodies. */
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

/** Has the shell end the session whose token was refused, which it does with an alert. */
export async function reportRefusedMember(refused: unknown) {
  // A turn later, so that the alert covers any that the caller shows.
  await delay();
  if (!getUser(store.getState())) return;
  // A late answer must not sign out somebody who has signed in since.
  if ((refused ?? null) === (await memberToken())) store.dispatch(setInvalidToken());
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
    // A Wi-Fi's log-in page comes with status 200.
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

/** The answer's body with the session that the headers of a sign-in or registration bring. */
function withSession<Body>({ data, headers }: AxiosResponse<Body>): Body {
  const { token, permanenttoken: permanentToken } = headers;
  return token && permanentToken ? { ...data, token, permanentToken } : data;
}

/**
 * Calls of the REST API with callbacks, for `restGet`, `restPost` and `restPut` to build on. Each tells
 * its callback how it went and never fails; a cancelled one tells nothing. The type of the body is the
 * caller's claim.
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
