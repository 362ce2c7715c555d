import type { RestaurantRecord } from '#/restaurants/restaurantTypes';

/** On what terms a restaurant delivers; `failure` makes every quote fail with it. */
export type DeliveryTerms = {
  partner: 'Uber' | 'Deliveroo';
  radiusInMetres: number;
  fee: { amount: number; posItemId: string };
  minutes: { begin: number; end: number };
  failure?: { code: string; message: string };
};

export function createRestaurants(): RestaurantRecord[] {
  return [];
}

/** Terms of the restaurants that deliver, by refid. */
export function createDeliveryTerms(): Record<string, DeliveryTerms> {
  return {};
}
