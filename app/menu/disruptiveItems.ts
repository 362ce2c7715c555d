import { toServerTime } from '#/core/rest/serverTime';
import { localizeString } from '#/core/texts/localizeString';
import { clockTime, formatDateTime, toDateTime } from '#/core/time/dateTime';
import { DateUtils } from '#/core/time/DateUtils';
import type { DisruptiveValue, LastFetched, MenuId, MenuProduct } from '#/menu/menuTypes';

type Moment = ReturnType<typeof toDateTime>;

export type DisruptiveItemStatus = {
  isItemAvailable: boolean;
  /** Also true for a while after the item was available. */
  isItemWithinGracePeriod: boolean;
};

export type OrderWithItems = {
  items?: { posItemId: MenuId; type?: string }[];
  /** The rules of its disruptive items; absent while nobody knows them. */
  disruptiveValues?: DisruptiveValue[];
};

/** The time by the menu host's clock, as the phone's may be wrong, in the market's time zone. */
export function toHostTime(phoneTime: number, lastFetched: LastFetched | undefined): Moment {
  const { server = '', client = '' } = lastFetched ?? {};
  const hostTime = phoneTime + Number(new Date(server)) - Number(new Date(client));
  return toDateTime(hostTime || toServerTime(phoneTime), DateUtils.getTimezone());
}

/** When a product is sold on a day; the first schedule that names the weekday holds. */
function getPeriods({ schedules }: DisruptiveValue, day: Moment) {
  const weekday = day.weekday % 7;
  const schedule = schedules.find(({ daysOfTheWeek }) => daysOfTheWeek.includes(weekday));
  // Built from the date, as twice a year an hour of the day is missing or comes twice.
  const at = (time: string) => toDateTime(`${day.toISODate()}T${time}`, DateUtils.getTimezone());
  return (schedule?.timings ?? []).map(({ start, end }) => ({ start: at(start), end: at(end) }));
}

export function getDisruptiveItemStatus(
  value: DisruptiveValue,
  now: Moment,
  graceMinutes: number,
): DisruptiveItemStatus {
  const begun = getPeriods(value, now).filter(({ start }) => start < now);
  return {
    isItemAvailable: begun.some(({ end }) => now < end),
    isItemWithinGracePeriod: begun.some(({ end }) => now < end.plus({ minutes: graceMinutes })),
  };
}

/** When a product is sold, or will be next; empty when that is never. */
export function getAvailabilityText(value: DisruptiveValue, now: Moment): string {
  const describe = (key: string, { start, end }: { start: Moment; end: Moment }, day = now) =>
    localizeString(`orderMenuScreen.${key}`, {
      day: formatDateTime(day, 'dddd'),
      start: clockTime(start),
      end: clockTime(end),
    });

  const today = getPeriods(value, now);
  const next =
    today.find(({ start, end }) => start < now && now < end) ??
    today.find(({ start }) => start > now);
  if (next) return describe('availableToday', next);

  // The seventh day is today's weekday again.
  for (let days = 1; days <= 7; days++) {
    const day = now.plus({ days });
    const [first] = getPeriods(value, day).sort((a, b) => Number(a.start) - Number(b.start));
    if (first) return describe(days === 1 ? 'availableTomorrow' : 'availableLater', first, day);
  }
  return '';
}

/** The most of a product that one line may hold; undefined if the product sets no limit itself. */
export function getOwnMaxQuantity({ maxQuantity }: DisruptiveValue): number | undefined {
  const quantity = Number.parseFloat(String(maxQuantity));
  return Number.isNaN(quantity) ? undefined : quantity;
}

/** The rules of an order's disruptive items by a menu; products that it lacks have none. */
export function findDisruptiveValues(
  { items = [] }: OrderWithItems,
  products: MenuProduct[],
): DisruptiveValue[] {
  return items.flatMap(({ posItemId, type }) => {
    const product = products.find((each) => each.posItemId === posItemId && each.type === type);
    return product?.disruptiveValue ?? [];
  });
}
