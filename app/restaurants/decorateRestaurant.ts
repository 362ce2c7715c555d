import { getAggregatorsForRestaurant } from '#/restaurants/aggregators';
import { type FacilityInfo, mapFacilities } from '#/restaurants/facilities';
import { getRestaurantHoursInfo } from '#/restaurants/restaurantHours';
import type {
  AggregatorAvailability,
  RestaurantHoursInfo,
  RestaurantRecord,
} from '#/restaurants/restaurantTypes';

/** A restaurant with what the screens show of it, as things stood when it was made. */
export type DecoratedRestaurant = Omit<RestaurantRecord, 'facilities' | keyof RestaurantHoursInfo> &
  RestaurantHoursInfo & {
    facilities: FacilityInfo[];
    aggregators: AggregatorAvailability[];
  };

function decorate(restaurant: RestaurantRecord, facilityNames: (string | undefined)[]) {
  return {
    ...restaurant,
    facilities: mapFacilities(facilityNames),
    ...getRestaurantHoursInfo(restaurant),
    aggregators: getAggregatorsForRestaurant(restaurant),
  };
}

/** For lists and details: a facility without a name is known by its description. */
export function restaurantForDisplay(restaurant: RestaurantRecord): DecoratedRestaurant {
  const facilities = restaurant.facilities ?? [];
  return decorate(
    restaurant,
    facilities.map(({ name, description }) => name || description),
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
