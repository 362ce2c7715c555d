import { deleteAssets } from '#/core/assets/assets';
import { useAppConfigurationStore } from '#/core/config/appConfigurationStore';
import { getUserCountryCode } from '#/core/market/country';
import { useTranslationsStore } from '#/core/texts/translationsStore';

/**
 * Moves the app to another country and tells whether it was another. The REST client and the remote
 * settings follow the configuration by themselves; restaurant, menu and rewards are the caller's.
 */
export async function switchCountryCode(countryCode: string): Promise<boolean> {
  if (getUserCountryCode() === countryCode) return false;

  await deleteAssets();
  useAppConfigurationStore.getState().updatePartialAppConfig({ countryCode });
  useTranslationsStore.getState().reset();
  return true;
}
