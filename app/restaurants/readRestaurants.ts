import { isRecord } from '#/core/records/isRecord';
import { validRecords } from '#/core/records/validRecords';
import type { Unchecked } from '#/core/records/validRecords';
import type { OpeningHoursEntry, RestaurantRecord } from '#/restaurants/restaurantTypes';

const isPlace = (place: unknown) =>
  isRecord(place) && Number.isFinite(place.latitude) && Number.isFinite(place.longitude);

/** Whether a quote says what a delivery costs and how long it takes; there may be none. */
const isQuote = (quote: unknown) =>
  quote == null ||
  (isRecord(quote) && isRecord(quote.deliveryFee) && isRecord(quote.estimatedDuration));

/** Whether a restaurant can be found on the map, and its hours looked up. */
const isRestaurant = (restaurant: Unchecked<RestaurantRecord>) =>
  typeof restaurant.refid === 'string' &&
  typeof restaurant.name === 'string' &&
  typeof restaurant.countryCode === 'string' &&
  isPlace(restaurant.geolocation) &&
  (!isRecord(restaurant.deliveryQuote) || isQuote(restaurant.deliveryQuote.success)) &&
  Array.isArray(restaurant.hours);

const isWrongTime = (time: unknown) => time != null && !Number.isFinite(time);

/** Closed on the days whose times are no numbers, such as "10:30" in place of 1030. */
function withValidDays(entry: OpeningHoursEntry): OpeningHoursEntry {
  const days = Object.entries(entry).map(([name, value]) => [
    name,
    isRecord(value) && [value.open, value.close].some(isWrongTime) ? null : value,
  ]);
  return Object.fromEntries(days);
}

/** Drops wrong records inside a restaurant, such as a facility, and keeps the restaurant. */
const withValidLists = (restaurant: RestaurantRecord): RestaurantRecord => ({
  ...restaurant,
  hours: validRecords('opening hours', restaurant.hours).map(withValidDays),
  orderModes: restaurant.orderModes && validRecords('order modes', restaurant.orderModes),
  facilities: restaurant.facilities && validRecords('facilities', restaurant.facilities),
  openingTimes: restaurant.openingTimes && validRecords('opening times', restaurant.openingTimes),
});

/** Whether a stored restaurant says in which country it is, as earlier versions didn't check. */
export const hasCountry = ({ countryCode }: Partial<RestaurantRecord>) =>
  countryCode == null || typeof countryCode === 'string';

/** A restaurant out of the storage. Its country comes with the newest record if the stored one is wrong. */
export const readStoredRestaurant = <Stored extends Partial<RestaurantRecord>>(
  stored: Stored,
): Stored => (hasCountry(stored) ? stored : { ...stored, countryCode: undefined });

/** The restaurants of an answer that the app can show. */
export const readRestaurants = (
  answered: readonly RestaurantRecord[] | null | undefined,
): RestaurantRecord[] => validRecords('restaurants', answered, isRestaurant).map(withValidLists);
