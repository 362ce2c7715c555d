import { useAppConfigurationStore } from '#/core/config/appConfigurationStore';
import { useTranslationsStore } from '#/core/texts/translationsStore';
import { deleteAssets } from '#/core/utils/assets';
import { getUserCountryCode } from '#/core/utils/country';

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
