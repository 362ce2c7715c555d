import { getSettingsCurrency, useSettingsStore } from '#/core/config/settingsStore';
import { getUserCountryCode } from '#/core/market/country';

const THREE_LETTERS = /^[A-Z]{3}$/;

/**
 * The ISO code in which orders are charged and reported: the remote setting's, else that of the
 * customer's country. The built-in setting doesn't help, as it is the same for all countries.
 */
export function getCurrencyCode(): string {
  const country = getUserCountryCode();
  const remote = getSettingsCurrency(useSettingsStore.getState(), country);
  if (THREE_LETTERS.test(remote)) return remote;
  return country === 'IE' ? 'EUR' : 'GBP';
}
