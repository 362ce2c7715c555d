import { useReturnToForeground } from '#/core/device/useReturnToForeground';
import { logError } from '#/core/logging/logger';
import { useUpdateActiveRestaurant } from '#/orderState/useUpdateActiveRestaurant';

/** Has the restaurant's record read anew whenever the app is back: it may have closed since. */
export function RestaurantRefresher() {
  const updateActiveRestaurant = useUpdateActiveRestaurant();
  useReturnToForeground(() => void updateActiveRestaurant().catch(logError));
  return null;
}
