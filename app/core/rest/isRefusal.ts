import { isRecord } from '#/core/records/isRecord';

/** The service was too slow, or has too much to do. */
const temporary = [408, 429];

/** Whether a request failed because of the request itself, so that the same one would fail again. */
export function isRefusal(error: unknown): boolean {
  const { status } = isRecord(error) && isRecord(error.response) ? error.response : {};
  return typeof status === 'number' && status >= 400 && status < 500 && !temporary.includes(status);
}
