import { getActiveRestaurantServiceAdapter } from '#/orderState/activeRestaurant';
import { isServiceAvailable as isServiceAvailableAt } from '#/restaurants/hours/openingHours';
import { getCollectServiceTypes } from '#/restaurants/hours/restaurantHours';
import type { Availability, MaybeRestaurant } from '#/restaurants/restaurantTypes';

/** Whether a restaurant hands over collect orders in this way; delivery never counts. */
export function isServiceTypeAvailable(
  restaurant: MaybeRestaurant,
  serviceType: string | null | undefined,
): boolean {
  return getCollectServiceTypes(restaurant).some((offered) => offered === serviceType);
}

/** Whether the active restaurant is open for an opening type. */
export function getActiveRestaurantAvailability(
  openingType: string | undefined,
  now?: number,
): Availability {
  return isServiceAvailableAt(getActiveRestaurantServiceAdapter(), openingType, now);
}
