import { logError } from '#/core/logging/logger';
import { switchCountryCode } from '#/core/utils/switchCountryCode';

/** One switch after the other: one back to the country of before would find nothing to do yet. */
let switches: Promise<unknown> = Promise.resolve();

/** Has prices and texts follow a restaurant; settles when they do. */
export function followToCountry(countryCode: string): Promise<unknown> {
  switches = switches.then(() => switchCountryCode(countryCode)).catch(logError);
  return switches;
}
