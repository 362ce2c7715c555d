import { isRecord } from '#/core/records/isRecord';

/** A failed call: these fields, and those of the answer's body if there was one. */
export type ApiFailure = {
  error: true;
  /** A message code, which is also the key of the text that the customer reads. */
  message?: string;
  /** Absent when there was no answer. */
  status?: number;
};

/** The result of a REST call. The body's type isn't checked. */
export type ApiResult<Body = unknown> = Body | ApiFailure;

export const noAnswer: ApiFailure = { error: true, message: '500.error' };

/** The message code in an answer's body. */
export const messageCodeOf = (body: unknown) => (isRecord(body) ? body.message : undefined);

/** Whether a call failed. An answer with a `message` counts as failed, too. */
export function isApiFailure(result: unknown): result is ApiFailure {
  return isRecord(result) && (result.error === true || Boolean(result.message));
}
