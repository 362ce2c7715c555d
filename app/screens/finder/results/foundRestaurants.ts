import { LocationUtils } from '#/core/device/LocationUtils';
import { restaurantForDisplay, type DecoratedRestaurant } from '#/restaurants/decorateRestaurant';
import { filterByFacility } from '#/restaurants/facilities';
import type { AggregatorAvailability, RestaurantRecord } from '#/restaurants/restaurantTypes';

/** In miles. Nothing further away is ever shown. */
export const FURTHEST = 5;

const TOLERANCE_IN_METRES = 0.5;

type Partner = AggregatorAvailability | undefined;

/** A found restaurant. `aggregators` has three fixed slots, or none if nobody delivers. */
export type FoundRestaurant = Omit<DecoratedRestaurant, 'aggregators'> & {
  aggregators: Partner[];
};

function isWithin(miles: number, { distance = 0 }: Pick<RestaurantRecord, 'distance'>) {
  return distance <= LocationUtils.milesToMeters(miles) + TOLERANCE_IN_METRES;
}

const slotOf: Partial<Record<string, number>> = { uber: 2, deliveroo: 1 };

function fillPartnerSlots({ aggregators, hours }: DecoratedRestaurant): Partner[] {
  // Display records list every aggregator, even those that don't deliver from here.
  const partners = aggregators.filter(({ name }) => hours.some(({ type }) => type === name));
  if (partners.length === 0) return [];

  const slots: Partner[] = [undefined, undefined, undefined];
  for (const partner of partners) {
    slots[slotOf[partner.name.toLowerCase().replaceAll(' ', '')] ?? 0] = partner;
  }
  return slots;
}

/** The restaurants near enough to show, as they are at `now`. A search finds the whole market. */
export function getNearby(found: RestaurantRecord[], now: number): FoundRestaurant[] {
  return found
    .filter((restaurant) => isWithin(FURTHEST, restaurant))
    .map((record) => {
      const restaurant = restaurantForDisplay(record, now);
      return { ...restaurant, aggregators: fillPartnerSlots(restaurant) };
    });
}

/** The restaurants within `miles` that have every selected facility. */
export function filterRestaurants(
  nearby: FoundRestaurant[],
  miles: number,
  selectedFacilities: string[],
): FoundRestaurant[] {
  const near = nearby.filter((restaurant) => isWithin(miles, restaurant));
  return filterByFacility(selectedFacilities, near);
}

/** The ends of the distance slider in miles; nothing where there is no choice to make. */
export function getSliderDistances([nearest, ...others]: RestaurantRecord[]) {
  if (!nearest?.distance || others.length === 0) return undefined;
  const min = LocationUtils.metersToMiles(nearest.distance);
  return min < FURTHEST ? { min, max: FURTHEST } : undefined;
}
