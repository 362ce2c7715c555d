import type { DeliveryQuote } from '#/restaurants/restaurantTypes';

/** Milliseconds until a quote runs out, by this phone's clock; not a number for an unreadable date. */
export const timeLeft = ({ validUntil }: DeliveryQuote) => Date.parse(validUntil) - Date.now();
