import { DateTime, IANAZone } from 'luxon';

/** A point in time: an ISO 8601 text, milliseconds since 1970, or a date. */
export type DateValue = string | number | Date;

const QUARTER_HOUR = 15 * 60 * 1000;

/**
 * A time zone that caches its offsets. Looking them up is slow, and offsets only change at a
 * quarter of an hour.
 */
class RememberingZone extends IANAZone {
  private readonly offsets = new Map<number, number>();

  override offset(ms: number): number {
    const quarter = Math.floor(ms / QUARTER_HOUR);
    const known = this.offsets.get(quarter);
    if (known !== undefined) return known;

    const offset = super.offset(ms);
    this.offsets.set(quarter, offset);
    return offset;
  }
}

const zones = new Map<string, IANAZone>();

function zoneNamed(name: string): IANAZone {
  const known = zones.get(name);
  if (known) return known;

  const zone = new RememberingZone(name);
  zones.set(name, zone);
  return zone;
}

/** Options for the date library: English, and the phone's time zone unless one is named. */
function optionsFor(zoneName?: string) {
  return { locale: 'en-US', zone: zoneName === undefined ? 'local' : zoneNamed(zoneName) };
}

/** The local time in a zone; a text without an offset is read as local time of that zone. */
export function toDateTime(value: DateValue, zoneName?: string): DateTime {
  if (typeof value === 'string') return DateTime.fromISO(value, optionsFor(zoneName));
  return DateTime.fromMillis(Number(value), optionsFor(zoneName));
}

/** The app's pattern tokens that the date library spells differently. */
const libraryTokens: Record<string, string> = {
  YYYY: 'yyyy',
  YY: 'yy',
  DD: 'dd',
  D: 'd',
  dddd: 'EEEE',
  A: 'a',
  Z: 'ZZ',
};
const sharedTokens = ['MMMM', 'MMM', 'MM', 'M', 'HH', 'H', 'hh', 'h', 'mm', 'ss'];

// Longest first, so that "MMMM" is not read as two "MM".
const tokens = [...Object.keys(libraryTokens), ...sharedTokens].sort((a, b) => b.length - a.length);
const patternParts = new RegExp(`\\[([^\\]]*)\\]|Do|${tokens.join('|')}|[A-Za-z]`, 'g');

const ORDINAL = '\u0000';
const libraryPatterns = new Map<string, string>();

/** Translates a pattern to the date library's tokens. */
function libraryPattern(pattern: string): string {
  const known = libraryPatterns.get(pattern);
  if (known !== undefined) return known;

  const translated = pattern.replace(patternParts, (part: string, literal?: string) => {
    if (literal !== undefined) return `'${literal}'`;
    if (part === 'Do') return `d${ORDINAL}`;
    if (sharedTokens.includes(part)) return part;
    return libraryTokens[part] ?? `'${part}'`;
  });
  libraryPatterns.set(pattern, translated);
  return translated;
}

function ordinalSuffix(day: number): string {
  if (day >= 11 && day <= 13) return 'th';
  return { 1: 'st', 2: 'nd', 3: 'rd' }[day % 10] ?? 'th';
}

/**
 * Formats a date with the app's patterns, such as "DD/MM/YY", "h:mm A" or "dddd Do MMMM YYYY".
 * Words in square brackets stay as they are. An invalid date gives an empty text.
 */
export function formatDateTime(date: DateTime, pattern: string): string {
  if (!date.isValid) return '';
  return date.toFormat(libraryPattern(pattern)).replace(ORDINAL, ordinalSuffix(date.day));
}

/** Reads a time of day in this pattern, as today's in the time zone. */
export function parseTimeToday(text: string, pattern: string, zoneName: string): DateTime {
  return DateTime.fromFormat(text, libraryPattern(pattern), optionsFor(zoneName));
}

/** "HH:mm". Faster than `formatDateTime`, as opening hours need it thousands of times. */
export function clockTime({ hour, minute }: DateTime): string {
  return `${String(hour).padStart(2, '0')}:${String(minute).padStart(2, '0')}`;
}
