import { EnvUtils } from '#/core/config/EnvUtils';
import { noAnswer } from '#/core/rest/ApiResult';
import type { ApiResult } from '#/core/rest/ApiResult';
import { RestClient } from '#/core/rest/RestClient';
import type { ApiCallback, RequestOptions } from '#/core/rest/RestClient';

/** Options for calls to version 3 of the REST API. */
export const apiV3 = () => ({ baseURL: EnvUtils.getEnvParamOrThrow('baseAPIUrlv3') });

/** Resolves with what the callback gets, or with `noAnswer` after a cancelled call. */
function settle<Body>(send: (callback: ApiCallback<Body>) => Promise<void>) {
  return new Promise<ApiResult<Body>>((resolve) => {
    const unanswered = () => resolve(noAnswer);
    send(resolve).then(unanswered, unanswered);
  });
}

export function restGet<Body = unknown>(url: string, options: RequestOptions = {}) {
  return settle<Body>((callback) => RestClient.get(url, options, callback));
}

export function restPost<Body = unknown>(url: string, body: unknown, options: RequestOptions = {}) {
  return settle<Body>((callback) => RestClient.post(url, body, options, callback));
}

export function restPut<Body = unknown>(url: string, body: unknown, options: RequestOptions = {}) {
  return settle<Body>((callback) => RestClient.put(url, body, options, callback));
}
