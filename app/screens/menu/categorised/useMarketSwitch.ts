import { useEffect, useEffectEvent } from 'react';

import { logError } from '#/core/logging/logger';
import { getUserCountryCode } from '#/core/market/country';
import { useChangeCountryForLocalisation } from '#/ordering/useChangeCountryForLocalisation';
import { useRestaurantNotices } from '#/ordering/useRestaurantNotices';
import { followToCountry } from '#/orderState/followToCountry';
import type { ModeType } from '#/orderState/orderTypes';
import { usePromotions } from '#/promotions/PromotionsProvider';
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
