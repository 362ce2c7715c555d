import type { RestaurantRecord } from '#/restaurants/restaurantTypes';

/** Street and postal code in one line; the services write "NULL" for a code that they don't have. */
export function getRestaurantAddressLine({
  postalcode,
  street,
}: Partial<Pick<RestaurantRecord, 'postalcode' | 'street'>>): string {
  return [street, postalcode === 'NULL' ? '' : postalcode].filter(Boolean).join(', ');
}
