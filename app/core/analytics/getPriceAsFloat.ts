import type { EventPrice } from '#/core/analytics/EventTracker';
import { getUserCountryCode } from '#/core/market/country';
import { getCurrencyDetails } from '#/core/market/displayPrice';

/** The amount that a price text shows: 2.49 for "£2.49", 0.5 for "50p", 0 for "FREE". */
export function getPriceAsFloat(price: EventPrice): number | false | undefined {
  if (price === null) return 0;
  if (typeof price !== 'string') return price;

  const amount = parseFloat(price.replace(/\bFREE\b/g, '0').replace(/[^\d.-]/g, ''));
  const { smallSymbol } = getCurrencyDetails(getUserCountryCode());
  return smallSymbol && price.endsWith(smallSymbol) ? amount / 100 : amount;
}
