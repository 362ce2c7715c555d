import { localizeString } from '#/core/texts/localizeString';
import { MODE_TYPE } from '#/orderState/orderTypes';
import { serviceTypes } from '#/orderState/serviceTypes';
import {
  getOpeningType,
  getServiceTypeTimings,
  getTimespan,
  isServiceAvailable,
} from '#/restaurants/hours/openingHours';
import type {
  Availability,
  MaybeRestaurant,
  OpeningHoursEntry,
  OpeningHoursRow,
  RestaurantHoursInfo,
} from '#/restaurants/restaurantTypes';

/** The labels of the opening-hours list, each with the service type that its row is drawn as. */
const openingHoursRows = [
  ['Table Service', 'TableService'],
  ['Takeaway', 'TakeAway'],
  ['Drive Thru', 'Drivethru'],
];

/** Each label is translated when it is read, since a list of restaurants reads few of many. */
const timeLabels = {
  get open() {
    return localizeString('restaurants.open');
  },
  get closed() {
    return localizeString('restaurants.closed');
  },
  get closingSoon() {
    return localizeString('restaurants.closingSoon');
  },
  get closingVerySoon() {
    return localizeString('restaurants.closingVerySoon');
  },
  get closingSoonWarning() {
    return localizeString('restaurants.closingSoonWarning');
  },
  get closingVerySoonWarning() {
    return localizeString('restaurants.closingVerySoonWarning');
  },
  get openingSoonWarning() {
    return localizeString('restaurants.openingSoon');
  },
  get openingVerySoonWarning() {
    return localizeString('restaurants.openingVerySoon');
  },
};

export const getTimeLabels = () => timeLabels;

/** The text about a restaurant's hours, and a warning when it is about to open or close. */
export function getTimeMessages(timings: Availability) {
  const labels = getTimeLabels();
  const say = (timeMessage: string, timeWarning = '') => ({ timeMessage, timeWarning });

  if (timings.isOpeningVerySoon) return say(labels.closed, labels.openingVerySoonWarning);
  if (timings.isOpeningSoon) return say(labels.closed, labels.openingSoonWarning);
  if (timings.isClosingVerySoon) return say(labels.closingVerySoon, labels.closingVerySoonWarning);
  if (timings.isClosingSoon) return say(labels.closingSoon, labels.closingSoonWarning);
  return say(timings.isOpen ? labels.open : labels.closed);
}

/** Hours with the words to show for them. */
function withMessages<Hours extends Availability>(restaurant: MaybeRestaurant, hours: Hours) {
  return { ...hours, ...getTimeMessages(hours), timespan: getTimespan(restaurant, hours) };
}

/** The hours of one service type, ready to show; without one, of all that are open now. */
export function getServiceTypeHours(
  restaurant: MaybeRestaurant,
  serviceType?: string | null,
  now?: number,
) {
  const hours = withMessages(restaurant, getServiceTypeTimings(restaurant, serviceType, now));
  if (hours.isOpen) return hours;
  return { ...hours, openingHoursSummaryLabel: localizeString('restaurants.closed') };
}

/** The service types in which a restaurant hands over collect orders. */
export function getCollectServiceTypes(restaurant: MaybeRestaurant): string[] {
  return (restaurant?.orderModes ?? [])
    .filter(({ modeType }) => modeType === MODE_TYPE.COLLECT)
    .map(({ serviceType }) => serviceType);
}

/**
 * The opening hours of what a restaurant offers. A closed row says so in place of its times, and
 * one without hours is marked `invalid`.
 */
export function createOpeningHours(restaurant: MaybeRestaurant, now?: number): OpeningHoursRow[] {
  const offered = getCollectServiceTypes(restaurant).map(getOpeningType);
  return openingHoursRows.flatMap(([type, serviceType]) => {
    const openingType = getOpeningType(serviceType);
    if (!offered.includes(openingType)) return [];
    const hours = withMessages(restaurant, isServiceAvailable(restaurant, openingType, now));
    const timespan = hours.timespan || getTimeLabels().closed;
    return [{ ...hours, timespan, type, openingType, icon: serviceTypes.get(serviceType)?.icon }];
  });
}

/** Whether a restaurant only delivers; false while it has no order modes. */
export function isDeliveryOnly(restaurant: MaybeRestaurant): boolean {
  if (!restaurant?.orderModes?.length) return false;
  return getCollectServiceTypes(restaurant).length === 0;
}

/** False or empty if a restaurant can't be collected from; undefined while it names no modes. */
function getCanCollect(restaurant: MaybeRestaurant) {
  if (!restaurant?.orderModes?.length) return undefined;
  return getCollectServiceTypes(restaurant).length > 0 && restaurant.judopayid;
}

export function getRestaurantHoursInfo(
  restaurant: MaybeRestaurant,
  now?: number,
): RestaurantHoursInfo {
  return {
    openingtimes: createOpeningHours(restaurant, now),
    isClosed: restaurant?.status === 'unavailable',
    canCollect: getCanCollect(restaurant),
  };
}

/** Where the details of a restaurant keep the hours of each opening type. */
const detailsKeys = [
  ['Delivery', 'delivery'],
  ['Collect', 'collect'],
  ['Standard', 'restaurant'],
  ['Drivethru', 'drivethru'],
] as const;

type Aggregators = { ubereats?: boolean; deliveroo?: boolean; justeat?: boolean };

/** A restaurant's details: its record, its weekly hours by kind, and its aggregators. */
export function mapRestaurantInfo<Info extends MaybeRestaurant>(info: Info) {
  const entryOf = (type: string) => info?.hours?.find((entry) => entry.type === type);
  const hours = new Map<string, OpeningHoursEntry>();
  for (const [type, key] of detailsKeys) {
    const entry = entryOf(type);
    if (entry) hours.set(key, entry);
  }

  const has = (type: string) => entryOf(type) !== undefined;
  const agregators: Aggregators = has('Delivery')
    ? { ubereats: has('Uber'), deliveroo: has('Deliveroo'), justeat: has('Justeat') }
    : {};
  return { info, hours, agregators };
}
