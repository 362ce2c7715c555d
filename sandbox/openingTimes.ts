import { DateTime } from 'luxon';
import type {
  DeliveryOpeningTime,
  OpeningHoursEntry,
  OpeningDay,
} from '#/restaurants/restaurantTypes';

const HOUR = 60;
const HALF_HOUR = 30;
const timeZones: Record<string, string> = { GB: 'Europe/London', IE: 'Europe/Dublin' };

/** The state of an opening type now, by yesterday's window if that still runs, else by today's. */
export function openingTimeNow(entry: OpeningHoursEntry, countryCode: string): DeliveryOpeningTime {
  const now = DateTime.now().setZone(timeZones[countryCode]);
  const windows = [now.minus({ days: 1 }), now].map((day) => windowOf(entry, day));
  const current = windows.find((window) => window && window.open <= now && now < window.close);
  const window = current ?? windows[1];
  const isOpen = current !== undefined;
  if (!window) return { type: entry.type, isOpen: false };

  const minutesTo = (time: DateTime) => time.diff(now, 'minutes').minutes;
  const isWithin = (time: DateTime, limit: number) =>
    minutesTo(time) > 0 && minutesTo(time) < limit;
  return {
    type: entry.type,
    day: now.toFormat('cccc', { locale: 'en' }),
    openDate: window.open.toFormat('yyyy-MM-dd'),
    closeDate: window.close.toFormat('yyyy-MM-dd'),
    openTime: window.open.toFormat('HH:mm'),
    closeTime: window.close.toFormat('HH:mm'),
    isOpen,
    isClosing: isOpen && isWithin(window.close, HOUR),
    isClosingSoon: isOpen && isWithin(window.close, HOUR),
    isClosingVerySoon: isOpen && isWithin(window.close, HALF_HOUR),
    isOpening: !isOpen && isWithin(window.open, HOUR),
    isOpeningSoon: !isOpen && isWithin(window.open, HOUR),
    isOpeningVerySoon: !isOpen && isWithin(window.open, HALF_HOUR),
  };
}

const weekdays: OpeningDay[] = [
  'monday',
  'tuesday',
  'wednesday',
  'thursday',
  'friday',
  'saturday',
  'sunday',
];

function windowOf(entry: OpeningHoursEntry, day: DateTime) {
  const hours = entry[weekdays[day.weekday - 1]];
  if (!hours) return undefined;
  const at = (time: number) =>
    day.startOf('day').set({ hour: Math.floor(time / 100), minute: time % 100 });
  // Whoever is open all day writes 23:59, and means the whole minute.
  const close = hours.close === 2359 ? day.endOf('day') : at(hours.close);
  return {
    open: at(hours.open),
    close: hours.close < hours.open ? close.plus({ days: 1 }) : close,
  };
}
