import { logError } from '#/core/logging/logger';
import { isRecord } from '#/core/records/isRecord';

/** A record as a service sent it; the values of its fields aren't checked yet. */
export type Unchecked<Shape> = { [Field in keyof Shape]?: unknown };

/** Whether a field is empty, or a list in which every record is valid. */
export const areValidRecords = (
  field: unknown,
  isValid: (record: Record<string, unknown>) => boolean = () => true,
) =>
  field == null ||
  (Array.isArray(field) && field.every((record) => isRecord(record) && isValid(record)));

/**
 * The records of a service's list that the app can use. Broken ones, such as `null`, are logged and
 * left out, so that they don't cost the customer the whole list.
 */
export function validRecords<Shape extends object>(
  listName: string,
  answered: readonly Shape[] | null | undefined,
  isValid: (record: Unchecked<Shape>) => boolean = () => true,
): Shape[] {
  const list = Array.isArray(answered) ? answered : [];
  const valid = list.filter((record) => isRecord(record) && isValid(record));
  const wrong = list.length - valid.length;
  if (wrong > 0) logError(new Error(`Left out ${wrong} of ${list.length} ${listName}`));
  return valid;
}
