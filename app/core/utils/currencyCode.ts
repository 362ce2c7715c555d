import { EnvUtils } from '#/core/config/EnvUtils';
import { getUserCountryCode } from '#/core/utils/country';
import { getParamFromObject } from '#/core/utils/getParamFromObject';

const THREE_LETTERS = /^[A-Z]{3}$/;

/**
 * The ISO code that orders are charged and reported in: the remote setting's, else that of the
 * customer's country. The built-in setting is no help, as it is the same for every country.
 */
export function getCurrencyCode(): string {
  const remote = getParamFromObject(EnvUtils.settings, 'ordering.currency');
  if (typeof remote === 'string' && THREE_LETTERS.test(remote)) return remote;
  return getUserCountryCode() === 'IE' ? 'EUR' : 'GBP';
}
