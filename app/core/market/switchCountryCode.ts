import { deleteAssets } from '#/core/assets/assets';
import { useAppConfigurationStore } from '#/core/config/appConfigurationStore';
import { getUserCountryCode } from '#/core/market/country';
import { useTranslationsStore } from '#/core/texts/translationsStore';

/**
 * Moves the app to another country; false if it is there already. The REST client and the remote
 * settings follow by themselves. The caller has to reset the restaurant, menu and rewards.
 */
export async function switchCountryCode(countryCode: string): Promise<boolean> {
  if (getUserCountryCode() === countryCode) return false;

  await deleteAssets();
  useAppConfigurationStore.getState().updatePartialAppConfig({ countryCode });
  useTranslationsStore.getState().reset();
  return true;
}
