import { isError } from '#/core/logging/errorMessage';
import { isRecord } from '#/core/records/isRecord';
import { parseJson } from '#/core/records/parseJson';
import { hasText } from '#/core/texts/localizeString';

/** The message code of a failure. Some services send it inside a record. */
function codeOf(failure: unknown): unknown {
  const message = isError(failure) ? failure.message : failure;
  const details = typeof message === 'string' ? parseJson(message) : undefined;
  return isRecord(details) ? details.translationKey : message;
}

/**
 * The key of the text that tells the customer about a failure: the failure's code if that has a
 * text, otherwise `otherwise`. A service's own words are never shown.
 */
export function errorKeyOf(failure: unknown, otherwise = '500.error'): string {
  const code = codeOf(failure);
  return typeof code === 'string' && hasText(code) ? code : otherwise;
}
