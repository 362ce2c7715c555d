import { resetBasketToDefault } from '#/basket/basketOperations';
import { logError } from '#/core/logging/logger';
import { switchCountryCode } from '#/core/market/switchCountryCode';
import { getActiveRestaurantServiceAdapter } from '#/orderState/activeRestaurant';
import type { ModeType } from '#/orderState/orderTypes';
import { useRestaurantsAdapter } from '#/orderState/useRestaurantsAdapter';
import { useAssets } from '#/providers/AssetProvider';

/** The choice of a restaurant that may lie in another country than the one before. */
export function useChangeCountryForLocalisation() {
  const { fetchImagePaths } = useAssets();
  const { setRestaurantMenu } = useRestaurantsAdapter();

  return {
    /**
     * Loads a restaurant's menu and tells whether it is there. A change of country then empties the
     * basket and reloads what else belongs to the country; if that fails, it is only logged.
     */
    async handleLocalisationWithCountry(
      hasCountryChanged: boolean,
      refid?: string,
      afterCountryChange?: () => Promise<unknown>,
      modeType?: ModeType,
    ): Promise<boolean | undefined> {
      if (!refid) return undefined;
      if (!hasCountryChanged) return setRestaurantMenu(refid, modeType);

      await fetchImagePaths().catch((error: unknown) => logError(error));
      const [isLoaded] = await Promise.all([
        setRestaurantMenu(refid, modeType),
        afterCountryChange?.().catch((error: unknown) => logError(error)),
      ]);
      if (isLoaded) resetBasketToDefault();
      return isLoaded;
    },

    /** After a failed choice: returns to the country of the restaurant that is still chosen. */
    async returnToCountry(countryBefore: string): Promise<void> {
      const country = getActiveRestaurantServiceAdapter()?.countryCode ?? countryBefore;
      if (await switchCountryCode(country)) await fetchImagePaths();
    },
  };
}
