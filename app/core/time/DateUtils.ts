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
  // The start asks for today, and would wait until the date library is ready.
  return typeof value === 'number' ? value : toDateTime(value, zone).toMillis();
}

function startOfUtcDay(ms: number): number {
  return Math.floor(ms / DAY) * DAY;
}

function twoDigits(value: number): string {
  return String(value).padStart(2, '0');
}

/** The time zone of a country's restaurants; by default the customer's country. */
function getTimezone(countryCode?: string | null): string {
  const code = countryCode ?? EnvUtils.getEnvParam('countryCode');
  return zonesByCountry[String(code).toUpperCase()] ?? DEFAULT_TIMEZONE;
}

/** "HH:mm - HH:mm" in local time of the zone; empty if start or end is missing. */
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
  /** The last millisecond of a UTC day. A number is in seconds, as in promotions. */
  getEndOfDayUtcMs(value: string | number): number {
    const ms = typeof value === 'number' ? value * 1000 : toMillis(value, 'UTC');
    return startOfUtcDay(ms) + DAY - 1;
  },

  /** Formats the UTC day of a time, which is a text or in milliseconds. */
  getEndOfDayUtcFormat(
    value: string | number,
    pattern: 'DD/MM/YY' | 'DD/MM/YYYY' = 'DD/MM/YY',
  ): string {
    return formatDateTime(toDateTime(value, 'UTC'), pattern);
  },

  /** The first millisecond of a UTC day; without a value, or for 0, of today. */
  getStartOfDayUtcMs(value?: string | number): number {
    return startOfUtcDay(toMillis(value || Date.now(), 'UTC'));
  },

  /** The number of whole 24-hour days from `b` to `a`. */
  getDifferenceInDays(a: DateValue, b: DateValue): number {
    return Math.trunc((toMillis(a) - toMillis(b)) / DAY);
  },

  isBetweenTimeStamps(start: DateValue, end: DateValue, now = Date.now()): boolean {
    return toMillis(start) < now && now < toMillis(end);
  },

  /** Whether `weekday` is the day after `today`; 0 is Sunday. */
  isTomorrow(today: number, weekday: number): boolean {
    return weekday === (today + 1) % 7;
  },

  /** Whether the time lies within the period. Texts are times of today, in `format`. */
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

  /** The remaining time as "MM:SS", or "HH:MM:SS" from one hour on. */
  milliToCountdownString(ms: number): string {
    const total = Math.ceil(ms / 1000);
    const hours = Math.floor(total / 3600);
    const parts = [Math.floor((total % 3600) / 60), total % 60];
    return (hours > 0 ? [hours, ...parts] : parts).map(twoDigits).join(':');
  },

  /** Formats a date in the phone's time zone. */
  formatDate(value: DateValue, pattern: string): string {
    return formatDateTime(toDateTime(value), pattern);
  },

  getTimezone,
  makeTimeSpan,
};
