import { isRecord } from '#/core/records/isRecord';

/** The dotted path of every leaf of a nested record, in its order. */
export function getDotNotationKeys(record: Record<string, unknown>): string[] {
  return Object.entries(record).flatMap(([key, value]) =>
    isRecord(value) ? getDotNotationKeys(value).map((rest) => `${key}.${rest}`) : [key],
  );
}
