import { logError } from '#/core/logging/logger';
import { isRecord } from '#/core/records/isRecord';

/** A record as a service sent it: nobody has looked yet at what its fields hold. */
export type Unchecked<Shape> = { [Field in keyof Shape]?: unknown };

/** Whether a field is empty, or a list of sound records throughout. */
export const holdsRecords = (
  field: unknown,
  isSound: (record: Record<string, unknown>) => boolean = () => true,
) =>
  field == null ||
  (Array.isArray(field) && field.every((record) => isRecord(record) && isSound(record)));

/**
 * The records of a service's list that the app can use. It leaves out and logs the others, such as a
 * `null`, so that a wrong one costs the customer no more than itself.
 */
export function soundRecords<Shape extends object>(
  listName: string,
  answered: readonly Shape[] | null | undefined,
  isSound: (record: Unchecked<Shape>) => boolean = () => true,
): Shape[] {
  const list = Array.isArray(answered) ? answered : [];
  const sound = list.filter((record) => isRecord(record) && isSound(record));
  const wrong = list.length - sound.length;
  if (wrong > 0) logError(new Error(`Left out ${wrong} of ${list.length} ${listName}`));
  return sound;
}
