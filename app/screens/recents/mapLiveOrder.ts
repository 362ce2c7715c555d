import type { RecentOrderEntry } from '#/orders/orderRecords';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';

/** A live order with what its card says; whatever comes from the restaurant's record comes later. */
export type MappedLiveOrder = RecentOrderEntry & {
  /** As it is shown, with its "#"; null while nobody needs to know it. */
  orderNumber: string | null;
  checkingIn: boolean;
  checkedIn: boolean;
  checkInEnabled: boolean;
  /** A check-in is on its way. */
  working: boolean;
  disableChange: boolean;
  serviceTypeLabel: string;
  timeMessage?: string;
  timespan?: string;
  restaurantName?: string;
  restaurantAddress?: string;
  restaurantLocation?: RestaurantRecord['geolocation'];
};
