import { getActiveRestaurantServiceAdapter } from '#/restaurants/activeRestaurant';

export type TrackedLine = { name: string; posItemId?: string | number | null };

/** What the reports of a paid order read; later ones have it from what the phone has kept. */
export type TrackedOrder = { items?: TrackedLine[]; payment: { total: string | number } };

/** What every event of a paid or payable order tells of it. */
export function describeOrder(restaurantId: string, items: TrackedLine[] = []) {
  return {
    restaurant_name: getActiveRestaurantServiceAdapter()?.name,
    restaurant_id: restaurantId,
    order_items: items.map(({ name }) => name),
    product_id: items.map(({ posItemId }) => posItemId),
    time: new Date().toString(),
  };
}
