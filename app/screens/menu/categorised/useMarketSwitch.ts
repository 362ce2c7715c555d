import { useEffect, useEffectEvent } from 'react';

import { logError } from '#/core/logging/logger';
import { getUserCountryCode } from '#/core/market/country';
import { useChangeCountryForLocalisation } from '#/ordering/useChangeCountryForLocalisation';
import { useRestaurantNotices } from '#/ordering/useRestaurantNotices';
import type { ModeType } from '#/orderState/orderTypes';
import { switchToRestaurantCountry } from '#/orderState/switchToRestaurantCountry';
import { usePromotions } from '#/promotions/PromotionsProvider';
import type { MaybeRestaurant } from '#/restaurants/restaurantTypes';

/** Takes the app to the restaurant's country if it is in another one. */
export function useMarketSwitch(restaurant: MaybeRestaurant, modeType: ModeType) {
  const { handleLocalisationWithCountry } = useChangeCountryForLocalisation();
  const { showProgress } = useRestaurantNotices();
  const { refreshRewards } = usePromotions();
  const { refid, countryCode } = restaurant ?? {};

  const enterMarket = useEffectEvent(async () => {
    // Choosing a restaurant on the map has changed the country already.
    if (!countryCode || countryCode === getUserCountryCode()) return;

    const closeProgress = showProgress(true);
    try {
      await switchToRestaurantCountry(countryCode);
      await handleLocalisationWithCountry(true, refid, refreshRewards, modeType);
    } catch (error) {
      logError(error);
    }
    closeProgress();
  });
  useEffect(() => void enterMarket(), [refid, countryCode]);
}
