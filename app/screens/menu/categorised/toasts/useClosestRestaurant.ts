import { useEffect, useState } from 'react';

import { fetchAndStoreAllRestaurants } from '#/orderState/bothMenus/restaurantFetchHooks';
import { hasMarketRestaurants } from '#/orderState/hasMarketRestaurants';
import type { GeoPoint } from '#/restaurants/addresses/addressTypes';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';
import { fetchNearbyRestaurants } from '#/restaurants/search/nearbySearch';

async function findClosest({ latitude, longitude }: GeoPoint) {
  // Only those of the market's list can be near.
  if (!hasMarketRestaurants()) await fetchAndStoreAllRestaurants();
  const [closest] = await fetchNearbyRestaurants(latitude, longitude);
  return closest as RestaurantRecord | undefined;
}

/** The restaurant nearest to the phone; the one from before while there is no better answer. */
export function useClosestRestaurant(deviceLocation: GeoPoint | undefined) {
  const [closestRestaurant, setClosestRestaurant] = useState<RestaurantRecord>();

  useEffect(() => {
    if (!deviceLocation) return undefined;
    let isNewest = true;
    void findClosest(deviceLocation).then((closest) => {
      if (isNewest && closest) setClosestRestaurant(closest);
    });
    return () => {
      isNewest = false;
    };
  }, [deviceLocation]);

  return closestRestaurant;
}
