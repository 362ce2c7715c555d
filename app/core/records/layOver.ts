import { isRecord } from '#/core/records/isRecord';

const kindOf = (value: unknown) => Object.prototype.toString.call(value);

/** A list or record takes only its like; a field that is empty or plain takes all. */
function fits(given: unknown, current: unknown): boolean {
  if (!(current instanceof Object)) return true;
  if (kindOf(given) !== kindOf(current)) return false;
  // Whoever reads a record goes through its lists unasked.
  const fields = new Map(Object.entries(given as object));
  return Object.entries(current).every(
    ([name, value]) => !Array.isArray(value) || Array.isArray(fields.get(name)),
  );
}

/** Lays the fields of a record from outside over the current ones, save those of another shape. */
export function layOver<Fields extends object>(
  given: unknown,
  current: Fields,
  leaveOut: readonly PropertyKey[] = [],
): Fields {
  if (!isRecord(given)) return current;
  const now = new Map<string, unknown>(Object.entries(current));
  const sound = Object.entries(given).filter(
    ([field, value]) => !leaveOut.includes(field) && fits(value, now.get(field)),
  );
  return { ...current, ...Object.fromEntries(sound) };
}
