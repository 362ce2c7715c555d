import { toServerTime } from '#/core/rest/serverTime';
import type { DeliveryQuote } from '#/restaurants/restaurantTypes';

/** Milliseconds until a quote runs out; not a number for an unreadable date. */
export const timeLeft = ({ validUntil }: DeliveryQuote) =>
  Date.parse(validUntil) - toServerTime(Date.now());
