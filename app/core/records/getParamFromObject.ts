import { isRecord } from '#/core/records/isRecord';

/** The value at a dotted path; undefined when a key on the way is missing. */
export function getParamFromObject(record: unknown, path: string): unknown {
  return path
    .split('.')
    .reduce<unknown>(
      (value, key) => (isRecord(value) && Object.hasOwn(value, key) ? value[key] : undefined),
      record,
    );
}
