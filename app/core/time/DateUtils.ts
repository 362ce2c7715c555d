import { EnvUtils } from '#/core/config/EnvUtils';
import {
  clockTime,
  type DateValue,
  formatDateTime,
  parseTimeToday,
  toDateTime,
} from '#/core/time/dateTime';

export const DEFAULT_TIMEZONE = 'Europe/London';

const DAY = 24 * 60 * 60 * 1000;

const zonesByCountry: Partial<Record<string, string>> = {
  UK: 'Europe/London',
  GB: 'Europe/London',
  IE: 'Europe/Dublin',
};

type Period = { start: DateValue; end: DateValue };

function toMillis(value: DateValue, zone?: string): number {
  return toDateTime(value, zone).toMillis();
}

function startOfUtcDay(ms: number): number {
  return Math.floor(ms / DAY) * DAY;
}

function twoDigits(value: number): string {
  return String(value).padStart(2, '0');
}

/** The zone that a country's restaurants live in; without a country, the customer's. */
function getTimezone(countryCode?: string | null): string {
  const code = countryCode ?? EnvUtils.getEnvParam('countryCode');
  return zonesByCountry[String(code).toUpperCase()] ?? DEFAULT_TIMEZONE;
}

/** "HH:mm - HH:mm" on the clocks of a zone; empty when an end is missing. */
export function makeTimeSpan(
  start: DateValue | null | undefined,
  end: DateValue | null | undefined,
  timezone = DEFAULT_TIMEZONE,
): string {
  if (start == null || end == null) return '';

  const from = toDateTime(start, timezone);
  const to = toDateTime(end, timezone);
  return from.isValid && to.isValid ? `${clockTime(from)} - ${clockTime(to)}` : '';
}

export const DateUtils = {
  /** The last millisecond of a UTC day. A number is in seconds here, as promotions expire in them. */
  getEndOfDayUtcMs(value: string | number): number {
    const ms = typeof value === 'number' ? value * 1000 : toMillis(value, 'UTC');
    return startOfUtcDay(ms) + DAY - 1;
  },

  /** The UTC day of a moment, in milliseconds or as a text. */
  getEndOfDayUtcFormat(
    value: string | number,
    pattern: 'DD/MM/YY' | 'DD/MM/YYYY' = 'DD/MM/YY',
  ): string {
    return formatDateTime(toDateTime(value, 'UTC'), pattern);
  },

  /** The first millisecond of a UTC day: today's without a value, and for 0. */
  getStartOfDayUtcMs(value?: string | number): number {
    return startOfUtcDay(toMillis(value || Date.now(), 'UTC'));
  },

  /** Whole days of 24 hours from `b` to `a`, so that a change of the clocks loses none. */
  getDifferenceInDays(a: DateValue, b: DateValue): number {
    return Math.trunc((toMillis(a) - toMillis(b)) / DAY);
  },

  isBetweenTimeStamps(start: DateValue, end: DateValue, now = Date.now()): boolean {
    return toMillis(start) < now && now < toMillis(end);
  },

  /** Whether the second weekday follows the first; 0 is Sunday. */
  isTomorrow(today: number, weekday: number): boolean {
    return weekday === (today + 1) % 7;
  },

  /** Texts are times of today in the zone, written with `format`. */
  isTimeWithinPeriod(
    time: DateValue,
    period: Period,
    format = 'HH:mm:ss',
    timezone = getTimezone(),
  ): boolean {
    const read = (value: DateValue) =>
      typeof value === 'string'
        ? parseTimeToday(value, format, timezone).toMillis()
        : Number(value);
    const moment = read(time);
    return read(period.start) < moment && moment < read(period.end);
  },

  /** "MM:SS" left, with the hours in front when there are any. */
  milliToCountdownString(ms: number): string {
    const total = Math.ceil(ms / 1000);
    const hours = Math.floor(total / 3600);
    const parts = [Math.floor((total % 3600) / 60), total % 60];
    return (hours > 0 ? [hours, ...parts] : parts).map(twoDigits).join(':');
  },

  /** The date on the phone's own clock. */
  formatDate(value: DateValue, pattern: string): string {
    return formatDateTime(toDateTime(value), pattern);
  },

  getTimezone,
  makeTimeSpan,
};
