import { isRecord } from '#/core/records/isRecord';

const kindOf = (value: unknown) => Object.prototype.toString.call(value);

/**
 * Whether a value can replace the current one. A list can only replace a list, and a record only a
 * record; anything can replace an empty or plain value.
 */
function fits(given: unknown, current: unknown): boolean {
  if (!(current instanceof Object)) return true;
  if (kindOf(given) !== kindOf(current)) return false;
  // The lists inside a record must be lists, too, as readers loop over them without checking.
  const fields = new Map(Object.entries(given as object));
  return Object.entries(current).every(
    ([name, value]) => !Array.isArray(value) || Array.isArray(fields.get(name)),
  );
}

/** Puts the fields of an outside record over the current ones, except those of another shape. */
export function mergeMatchingFields<Fields extends object>(
  given: unknown,
  current: Fields,
  leaveOut: readonly PropertyKey[] = [],
): Fields {
  if (!isRecord(given)) return current;
  const now = new Map<string, unknown>(Object.entries(current));
  const valid = Object.entries(given).filter(
    ([field, value]) => !leaveOut.includes(field) && fits(value, now.get(field)),
  );
  return { ...current, ...Object.fromEntries(valid) };
}
