import { localizeString } from '#/core/texts/localizeString';

/** A service's reason, which is a key or its own words: those have blanks, a key has none. */
export function localizeReason(reason: string): string | undefined {
  const text = localizeString(reason);
  return text === reason && !/\s/.test(text) ? undefined : text;
}
