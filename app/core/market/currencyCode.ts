import { getSettingsCurrency, useSettingsStore } from '#/core/config/settingsStore';
import { getUserCountryCode } from '#/core/market/country';

const THREE_LETTERS = /^[A-Z]{3}$/;

/**
 * The ISO code that orders are charged and reported in: the remote setting's, else that of the
 * customer's country. The built-in setting is no help, as it is the same for every country.
 */
export function getCurrencyCode(): string {
  const country = getUserCountryCode();
  const remote = getSettingsCurrency(useSettingsStore.getState(), country);
  if (THREE_LETTERS.test(remote)) return remote;
  return country === 'IE' ? 'EUR' : 'GBP';
}
