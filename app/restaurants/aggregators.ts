import { isServiceAvailable } from '#/restaurants/openingHours';
import type { AggregatorAvailability, MaybeRestaurant } from '#/restaurants/restaurantTypes';

/** The partners that deliver, each named like the opening hours that a restaurant keeps for it. */
export const aggregators = ['Uber', 'Deliveroo', 'Justeat'];

/** Whether each partner delivers from a restaurant now. */
export function getAggregatorsForRestaurant(restaurant: MaybeRestaurant): AggregatorAvailability[] {
  return aggregators.map((name) => ({ name, ...isServiceAvailable(restaurant, name) }));
}
