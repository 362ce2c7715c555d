import { getActiveRestaurantServiceAdapter } from '#/restaurants/activeRestaurant';

type TrackedLine = { name: string; posItemId?: string | number | null };

/** What every event of a paid or payable order tells of it. */
export function describeOrder(restaurantId: string, items: TrackedLine[]) {
  return {
    restaurant_name: getActiveRestaurantServiceAdapter()?.name,
    restaurant_id: restaurantId,
    order_items: items.map(({ name }) => name),
    product_id: items.map(({ posItemId }) => posItemId),
    time: new Date().toString(),
  };
}
