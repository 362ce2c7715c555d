import { isRecord } from '#/core/records/isRecord';

/** A call that failed: the fields of the answer's body, if it had one, beside these. */
export type ApiFailure = {
  error: true;
  /** A message code, which is also the key of the text that the customer reads. */
  message?: string;
  /** Absent when there was no answer. */
  status?: number;
};

/** What a REST call hands over. The type of a good answer's body is the caller's claim. */
export type ApiResult<Body = unknown> = Body | ApiFailure;

export const noAnswer: ApiFailure = { error: true, message: '500.error' };

/** Whether a call failed; a good answer that carries a `message` counts as a failure too. */
export function isError(result: unknown): result is ApiFailure {
  return isRecord(result) && (result.error === true || Boolean(result.message));
}
