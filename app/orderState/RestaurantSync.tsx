import { useEffect } from 'react';

import { useFeaturesStore } from '#/core/config/features/featuresStore';
import { useReturnToForeground } from '#/core/device/useReturnToForeground';
import { useIsRestored } from '#/core/globalStore/useIsRestored';
import { logError } from '#/core/logging/logger';
import { useActiveRestaurantAdapter } from '#/orderState/activeRestaurant';
import { migrateChoices } from '#/orderState/migration/migrateChoices';
import { switchToRestaurantCountry } from '#/orderState/switchToRestaurantCountry';
import { useUpdateActiveRestaurant } from '#/orderState/useRestaurantsAdapter';

/** Has the customer's choices follow the feature that says where they are kept. */
function useMigratedChoices(isRestored: boolean) {
  useEffect(() => {
    if (!isRestored) return undefined;
    migrateChoices();
    return useFeaturesStore.subscribe(migrateChoices);
  }, [isRestored]);
}

/**
 * Has prices and texts follow a restaurant abroad, as each order mode may have one. Also at the start:
 * the app may have been closed between the change of country and that of the restaurant.
 */
function useCountryOfRestaurant(isRestored: boolean) {
  const { refid, countryCode } = useActiveRestaurantAdapter() ?? {};

  useEffect(() => {
    if (isRestored && countryCode) void switchToRestaurantCountry(countryCode);
  }, [isRestored, refid, countryCode]);
}

/** Has the restaurant's record read anew whenever the app is back: it may have closed since. */
function useFreshRecord() {
  const updateActiveRestaurant = useUpdateActiveRestaurant();
  useReturnToForeground(() => void updateActiveRestaurant().catch(logError));
}

/** Keeps the active restaurant, and what belongs to it, together and up to date. */
export function RestaurantSync() {
  const isRestored = useIsRestored();
  useMigratedChoices(isRestored);
  useCountryOfRestaurant(isRestored);
  useFreshRecord();
  return null;
}
