import { logError } from '#/core/logging/logger';
import { switchCountryCode } from '#/core/market/switchCountryCode';
import { renewMenuPrices } from '#/orderState/oneMenu/loadActiveMenu';

/** One switch after the other: one back to the country of before would find nothing to do yet. */
let switches: Promise<unknown> = Promise.resolve();

/** Has prices and texts follow a restaurant; settles when they do. */
export function switchToRestaurantCountry(countryCode: string): Promise<unknown> {
  switches = switches
    .then(() => switchCountryCode(countryCode))
    .then((hasChanged) => hasChanged && renewMenuPrices())
    .catch(logError);
  return switches;
}
