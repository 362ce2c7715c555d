import { useAppConfigurationStore } from '#/core/config/appConfigurationStore';

/** The customer's country: "GB" or "IE". */
export function getUserCountryCode(): string {
  return String(useAppConfigurationStore.getState().appConfigurations.countryCode);
}
