import { isError } from '#/core/logging/errorMessage';
import { isRecord } from '#/core/records/isRecord';
import { parseJson } from '#/core/records/parseJson';
import { hasText } from '#/core/texts/localizeString';

/** The message code of a failure, which some services put into a record. */
function codeOf(failure: unknown): unknown {
  const message = isError(failure) ? failure.message : failure;
  const details = typeof message === 'string' ? parseJson(message) : undefined;
  return isRecord(details) ? details.translationKey : message;
}

/**
 * The key of the text that tells the customer of a failure: its code, where that has a text, else
 * `otherwise`. What a service says in its own words is for the log.
 */
export function errorKeyOf(failure: unknown, otherwise = '500.error'): string {
  const code = codeOf(failure);
  return typeof code === 'string' && hasText(code) ? code : otherwise;
}
