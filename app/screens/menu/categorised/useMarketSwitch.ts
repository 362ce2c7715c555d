import { useEffect, useEffectEvent } from 'react';

import { logError } from '#/core/logging/logger';
import { getUserCountryCode } from '#/core/utils/country';
import { useChangeCountryForLocalisation } from '#/ordering/useChangeCountryForLocalisation';
import { useRestaurantNotices } from '#/ordering/useRestaurantNotices';
import { usePromotions } from '#/promotions/PromotionsProvider';
import { followToCountry } from '#/restaurants/followToCountry';
import type { ModeType } from '#/restaurants/orderType/orderTypes';
import type { MaybeRestaurant } from '#/restaurants/restaurantTypes';

/** Loads what belongs to the country of a restaurant when that is another than the app is in. */
export function useMarketSwitch(restaurant: MaybeRestaurant, modeType: ModeType) {
  const { handleLocalisationWithCountry } = useChangeCountryForLocalisation();
  const { showProgress } = useRestaurantNotices();
  const { refreshRewards } = usePromotions();
  const { refid, countryCode } = restaurant ?? {};

  const enterMarket = useEffectEvent(async () => {
    // Who chooses a restaurant on the map has brought the app there already.
    if (!countryCode || countryCode === getUserCountryCode()) return;

    const closeProgress = showProgress(true);
    try {
      await followToCountry(countryCode);
      await handleLocalisationWithCountry(true, refid, refreshRewards, modeType);
    } catch (error) {
      logError(error);
    }
    closeProgress();
  });
  useEffect(() => void enterMarket(), [refid, countryCode]);
}
