import { isAxiosError, isCancel } from 'axios';
import type { AxiosError, AxiosRequestConfig, AxiosResponse } from 'axios';

import { EnvUtils } from '#/core/config/EnvUtils';
import { store } from '#/core/globalStore/store';
import { logError, logInfo } from '#/core/logging/logger';
import { readMemberId } from '#/core/member/readMemberId';
import { getPermanentToken, removeTokens } from '#/core/member/sessionStorage';
import { userSlice } from '#/core/member/userSlice';
import { isRecord } from '#/core/records/isRecord';
import {
  addAccessToken,
  fetchNewAccessToken,
  refusesAccessToken,
  replaceAccessToken,
} from '#/core/rest/accessToken';
import { messageCodeOf, noAnswer } from '#/core/rest/ApiResult';
import type { ApiFailure, ApiResult } from '#/core/rest/ApiResult';
import { httpInstance, setCountryCode } from '#/core/rest/httpInstance';
import { setServerTime } from '#/core/rest/serverTime';
import { delay } from '#/core/time/delay';

export type RequestOptions = AxiosRequestConfig;
export type ApiCallback<Body = unknown> = (result: ApiResult<Body>) => void;

/** The store's copy of the token is used if the device can't read its own. */
export async function readMemberToken() {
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
  const token = await readMemberToken();
  if (token) {
    config.headers.set(header, token);
    config.hasStoredToken = true;
  }
  return config;
});

// Axios runs the last interceptor first, so this comes before the member's token is read, which may
// change during the wait.
httpInstance.interceptors.request.use(addAccessToken);

// Runs first, as another member can sign in while the access token is fetched.
httpInstance.interceptors.request.use((config) => ({
  askedBy: readMemberId(),
  ...config,
  askedAt: Date.now(),
}));

/** Whether the answer is a web page, such as a Wi-Fi's log-in page. */
export const isPage = ({ headers }: AxiosResponse) =>
  String(headers['content-type']).includes('text/html');

/** Other answers than to a POST may come from a cache; a Wi-Fi's log-in page has its own clock. */
function readServicesTime(response: AxiosResponse) {
  const { method, isNeverCached, askedAt } = response.config;
  const isFresh = (method === 'post' || isNeverCached) && !isPage(response);
  if (isFresh) setServerTime(response.headers.date, askedAt);
}

const accessDenied: ApiFailure = { error: true, message: 'global.accessDenied' };

function refusesMember(failure: unknown): failure is AxiosError {
  if (!isAxiosError(failure)) return false;
  const refusal = EnvUtils.getEnvParamOrThrow('constants.invalidUserToken');
  return messageCodeOf(failure.response?.data) === refusal;
}

/** Removes a refused token that belongs to no member, unless a new session has begun since. */
async function forgetStrayToken(refused: unknown) {
  if (refused !== (await readMemberToken())) return;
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

  await replaceAccessToken(config);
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
  const message = messageCodeOf(response?.data);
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
  if ((refused ?? null) === (await readMemberToken())) store.dispatch(userSlice.setInvalidToken());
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
