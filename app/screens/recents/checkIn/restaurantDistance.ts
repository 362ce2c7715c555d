import { LocationUtils } from '#/core/device/LocationUtils';
import { localizeString } from '#/core/texts/localizeString';

/** Null where distance doesn't count, or can't be told. */
export type RestaurantDistance = { distanceInMeters: number } | 'loading' | 'no-permission' | null;

const isMeasured = (distance: RestaurantDistance) =>
  distance !== null && typeof distance === 'object';

/** Whole metres; nothing while they aren't known. */
export const getMeters = (distance: RestaurantDistance): number | undefined =>
  isMeasured(distance) ? distance.distanceInMeters : undefined;

/** False while the distance isn't known. */
export function checkIfUserInRadius(distance: RestaurantDistance, radiusInMeters: number): boolean {
  const meters = getMeters(distance);
  return meters !== undefined && meters <= radiusInMeters;
}

/** The distance as the card shows it: "" leaves its row empty, undefined hides the row. */
export function formatRestaurantDistance(distance: RestaurantDistance): string | undefined {
  if (distance === null) return undefined;
  if (distance === 'loading') return '';
  if (distance === 'no-permission') return localizeString('liveOrder.restaurantDistanceUnknown');
  const miles = LocationUtils.metersToMiles(distance.distanceInMeters);
  return localizeString('liveOrder.restaurantDistanceInMiles', { distance: miles.toFixed(1) });
}
