import { useAppConfigurationStore } from '#/core/config/appConfigurationStore';
// eslint-disable-next-line no-restricted-imports -- All others come here.
import { displayPrice, type DisplayPrice } from '#/core/market/displayPrice';

/**
 * `displayPrice` for components and hooks: another function once the customer's country has changed,
 * so that the React compiler has the prices written anew.
 */
export function useDisplayPrice(): DisplayPrice {
  const countryCode = useAppConfigurationStore(({ appConfigurations }) =>
    String(appConfigurations.countryCode),
  );
  return (value, options) => displayPrice(value, { countryCode, ...options });
}
