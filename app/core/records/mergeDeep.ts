import { isRecord } from '#/core/records/isRecord';

/** Names through which outside data could change every object of the app. */
const UNSAFE_NAMES = ['__proto__', 'constructor', 'prototype'];

/**
 * Merges the sources into the target and returns it; later sources take precedence. Nested records
 * are merged and copied, lists are replaced.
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
