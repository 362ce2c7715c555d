import { isRecord } from '#/core/records/isRecord';

/** Whether a request failed because of the request itself, so that the same one would fail again. */
export function isRefusal(error: unknown): boolean {
  const { status } = isRecord(error) && isRecord(error.response) ? error.response : {};
  return typeof status === 'number' && status >= 400 && status < 500;
}
