import type { RestaurantRecord } from '#/restaurants/restaurantTypes';

type Place = Partial<Pick<RestaurantRecord, 'street' | 'city' | 'postalcode'>>;

/** The services write "NULL" for a postal code that they don't have. */
const inOneLine = (...parts: (string | undefined)[]) =>
  parts.filter((part) => part && part !== 'NULL').join(', ');

/** Street and postal code, for a list of restaurants around a place. */
export const getRestaurantAddressLine = ({ street, postalcode }: Place): string =>
  inOneLine(street, postalcode);

/** The whole address. */
export const getRestaurantAddress = ({ street, city, postalcode }: Place): string =>
  inOneLine(street, city, postalcode);
