import { mapFacilities } from '#/restaurants/facilities';
import type { FacilityInfo } from '#/restaurants/facilities';
import { isServiceAvailable } from '#/restaurants/hours/openingHours';
import { getRestaurantHoursInfo } from '#/restaurants/hours/restaurantHours';
import type {
  AggregatorAvailability,
  MaybeRestaurant,
  RestaurantHoursInfo,
  RestaurantRecord,
} from '#/restaurants/restaurantTypes';

/** The aggregators, named like the opening hours that restaurants keep for them. */
export const aggregators = ['Uber', 'Deliveroo', 'Justeat'];

/** Whether each aggregator takes orders for a restaurant now. */
export function getAggregatorsForRestaurant(
  restaurant: MaybeRestaurant,
  now?: number,
): AggregatorAvailability[] {
  return aggregators.map((name) => ({ name, ...isServiceAvailable(restaurant, name, now) }));
}

/** A restaurant with what the screens show of it, as things stood when it was made. */
export type DecoratedRestaurant = Omit<RestaurantRecord, 'facilities' | keyof RestaurantHoursInfo> &
  RestaurantHoursInfo & {
    facilities: FacilityInfo[];
    aggregators: AggregatorAvailability[];
  };

function decorate(
  restaurant: RestaurantRecord,
  facilityNames: (string | undefined)[],
  now?: number,
) {
  return {
    ...restaurant,
    facilities: mapFacilities(facilityNames),
    ...getRestaurantHoursInfo(restaurant, now),
    aggregators: getAggregatorsForRestaurant(restaurant, now),
  };
}

/**
 * For lists and details: a facility without a name is known by its description. Don't pass this
 * function to `map` directly, as the index would become the time.
 */
export function restaurantForDisplay(
  restaurant: RestaurantRecord,
  now?: number,
): DecoratedRestaurant {
  const facilities = restaurant.facilities ?? [];
  return decorate(
    restaurant,
    facilities.map(({ name, description }) => name || description),
    now,
  );
}

/** For the restaurant that becomes the active one: facilities are known by their names alone. */
export function decorateRestaurant(restaurant: RestaurantRecord): DecoratedRestaurant {
  const facilities = restaurant.facilities ?? [];
  return decorate(
    restaurant,
    facilities.map(({ name }) => name),
  );
}
