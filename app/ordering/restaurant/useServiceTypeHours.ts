import { useNow } from '#/core/device/useNow';
import { useActiveRestaurantAdapter } from '#/orderState/activeRestaurant';
import type { ServiceType } from '#/orderState/orderTypes';
import { getServiceTypeHours } from '#/restaurants/hours/restaurantHours';

type Hours = ReturnType<typeof getServiceTypeHours>;

const noHours: Hours = { isOpen: false, timeMessage: '', timeWarning: '', timespan: '' };

/**
 * The hours of a service type, or of all together, at the active restaurant. They stay up to date
 * while the screen has focus.
 */
export function useServiceTypeHours(serviceType?: ServiceType, interval = 30_000): Hours {
  const now = useNow(interval);
  const restaurant = useActiveRestaurantAdapter();
  return restaurant?.refid ? getServiceTypeHours(restaurant, serviceType, now) : noHours;
}
