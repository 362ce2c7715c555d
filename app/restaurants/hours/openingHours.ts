import { toServerTime } from '#/core/rest/serverTime';
import { clockTime } from '#/core/time/dateTime';
import { DateUtils } from '#/core/time/DateUtils';
import { serviceTypes } from '#/orderState/serviceTypes';
import { getDaysAround } from '#/restaurants/hours/calendarDays';
import type { CalendarDay } from '#/restaurants/hours/calendarDays';
import type {
  Availability,
  MaybeRestaurant,
  OpeningHoursEntry,
  RestaurantTimings,
  ServiceTypeHours,
  OpeningDay,
} from '#/restaurants/restaurantTypes';

const HOUR = 60 * 60 * 1000;
const HALF_HOUR = HOUR / 2;
const MINUTE = HOUR / 60;

/** By the date library's number of the weekday, from 1 for Monday to 7 for Sunday, modulo 7. */
const weekdays: readonly OpeningDay[] = [
  'sunday',
  'monday',
  'tuesday',
  'wednesday',
  'thursday',
  'friday',
  'saturday',
];

const weekdayOf = ({ midnight }: CalendarDay) => weekdays[midnight.weekday % 7];

/** Which hours govern a service type. */
export const getOpeningType = (serviceType: string) => serviceTypes.get(serviceType)?.openingType;

const openingTypes = new Set([...serviceTypes.values()].map(({ openingType }) => openingType));

const closedAllDay = {
  isOpen: false,
  openTime: '',
  closeTime: '',
  isClosingSoon: false,
  isClosingVerySoon: false,
  isClosing: false,
  isOpeningSoon: false,
  isOpeningVerySoon: false,
  isOpening: false,
};

/** From the first instant of opening to the first of being closed; it may end on the next day. */
function getOpeningAndClosingTimes(entry: OpeningHoursEntry, day: CalendarDay, next: CalendarDay) {
  const hours = entry[weekdayOf(day)];
  // A closed day comes without its times, or with hours that end as they begin.
  if (hours?.open == null || hours.close == null || hours.open === hours.close) return undefined;
  const closingDay = hours.close < hours.open ? next : day;
  // Whoever is open all day writes 23:59, and means the whole minute.
  const close = hours.close === 2359 ? closingDay.end : closingDay.at(hours.close);
  return { open: day.at(hours.open), close };
}

type Window = ReturnType<typeof getOpeningAndClosingTimes>;

function generateRestaurantTimings(
  now: number,
  day: OpeningDay,
  window: Window,
  next: Window,
): RestaurantTimings {
  if (!window) return { ...closedAllDay, day };

  // Round the clock is written day by day: what opens again within a minute goes on.
  const goesOn = next && Number(next.open) - Number(window.close) <= MINUTE;
  const openingDelta = Number(window.open) - now;
  const closeTimeDelta = Number((goesOn ? next : window).close) - now;
  const isOpen = openingDelta <= 0;
  const isClosingSoon = isOpen && closeTimeDelta < HOUR;
  const isOpeningSoon = !isOpen && openingDelta < HOUR;
  return {
    isOpen,
    openDate: window.open.toJSDate(),
    closeDate: window.close.toJSDate(),
    openTime: clockTime(window.open),
    closeTime: clockTime(window.close),
    openingDelta,
    closeTimeDelta,
    day,
    isClosingSoon,
    isClosingVerySoon: isOpen && closeTimeDelta < HALF_HOUR,
    isClosing: isClosingSoon,
    isOpeningSoon,
    isOpeningVerySoon: !isOpen && openingDelta < HALF_HOUR,
    isOpening: isOpeningSoon,
  };
}

/**
 * The state of an entry of opening hours: by yesterday's window while it lasts, then by today's
 * until it is over, then by tomorrow's. The time is the phone's, here and in all callers.
 */
export function getRestaurantTimings(
  entry: OpeningHoursEntry,
  timezone: string,
  phoneTime = Date.now(),
): RestaurantTimings {
  const now = toServerTime(phoneTime);
  const [yesterday, today, tomorrow, dayAfter] = getDaysAround(now, timezone);
  const windows = [
    getOpeningAndClosingTimes(entry, yesterday, today),
    getOpeningAndClosingTimes(entry, today, tomorrow),
    getOpeningAndClosingTimes(entry, tomorrow, dayAfter),
  ];
  const lasting = windows.findIndex((window) => window && now < Number(window.close));
  return generateRestaurantTimings(now, weekdayOf(today), windows[lasting], windows[lasting + 1]);
}

/** Whether a restaurant is open for one opening type. */
export function isServiceAvailable(
  restaurant: MaybeRestaurant,
  openingType: string | undefined,
  now?: number,
): Availability {
  if (restaurant?.status !== 'available') return { isOpen: false };

  const entry = restaurant.hours?.find(({ type }) => type === openingType);
  if (!entry) return { isOpen: false, invalid: true };
  return getRestaurantTimings(entry, DateUtils.getTimezone(restaurant.countryCode), now);
}

/** The two times of a window as shown; empty when it is not known. */
export function getTimespan(restaurant: MaybeRestaurant, { openDate, closeDate }: Availability) {
  return DateUtils.makeTimeSpan(
    openDate,
    closeDate,
    DateUtils.getTimezone(restaurant?.countryCode),
  );
}

/** From the first opening to the last closing of all that is open now. */
export function getRestaurantHours(restaurant: MaybeRestaurant, now?: number): ServiceTypeHours {
  const open = [...openingTypes]
    .map((openingType) => isServiceAvailable(restaurant, openingType, now))
    .filter(({ isOpen }) => isOpen);
  if (open.length === 0) return { isOpen: false };

  const window = {
    isOpen: true,
    openDate: new Date(Math.min(...open.map(({ openDate }) => Number(openDate)))),
    closeDate: new Date(Math.max(...open.map(({ closeDate }) => Number(closeDate)))),
  };
  return { ...window, openingHoursSummary: getTimespan(restaurant, window) };
}

/** The hours of one service type; without one, of all that are open now. */
export function getServiceTypeTimings(
  restaurant: MaybeRestaurant,
  serviceType?: string | null,
  now?: number,
): ServiceTypeHours {
  if (!serviceType) return getRestaurantHours(restaurant, now);

  const hours = isServiceAvailable(restaurant, getOpeningType(serviceType), now);
  if (!hours.isOpen) return hours;
  return { ...hours, openingHoursSummary: getTimespan(restaurant, hours) };
}
