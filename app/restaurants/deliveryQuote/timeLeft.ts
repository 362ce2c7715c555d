import { toServicesTime } from '#/core/rest/servicesTime';
import type { DeliveryQuote } from '#/restaurants/restaurantTypes';

/** Milliseconds until a quote runs out; not a number for an unreadable date. */
export const timeLeft = ({ validUntil }: DeliveryQuote) =>
  Date.parse(validUntil) - toServicesTime(Date.now());
