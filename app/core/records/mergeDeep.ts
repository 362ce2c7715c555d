import { isRecord } from '#/core/records/isRecord';

/** Names through which outside data could reach every object of the program. */
const UNSAFE_NAMES = ['__proto__', 'constructor', 'prototype'];

/**
 * Merges the sources into the target, later ones winning, and returns it. Records are merged at
 * every depth and never shared with a source; a list replaces a list.
 */
export function mergeDeep<Target extends Record<string, unknown>>(
  target: Target,
  ...sources: (Record<string, unknown> | null | undefined)[]
): Target {
  const merged: Record<string, unknown> = target;
  for (const source of sources) {
    for (const [key, value] of Object.entries(source ?? {})) {
      if (UNSAFE_NAMES.includes(key)) continue;
      const earlier = merged[key];
      merged[key] = isRecord(value) ? mergeDeep(isRecord(earlier) ? earlier : {}, value) : value;
    }
  }
  return target;
}
