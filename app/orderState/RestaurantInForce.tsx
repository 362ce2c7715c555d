import { useEffect } from 'react';

import { useFeaturesStore } from '#/core/config/features/featuresStore';
import { useIsRestored } from '#/core/globalStore/useIsRestored';
import { followToCountry } from '#/orderState/followToCountry';
import { migrateChoices } from '#/orderState/migrateChoices';
import { useActiveRestaurantAdapter } from '#/orderState/useActiveRestaurantAdapter';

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
    if (isRestored && countryCode) void followToCountry(countryCode);
  }, [isRestored, refid, countryCode]);
}

/** Keeps what belongs to the restaurant in force together. */
export function RestaurantInForce() {
  const isRestored = useIsRestored();
  useMigratedChoices(isRestored);
  useCountryOfRestaurant(isRestored);
  return null;
}
