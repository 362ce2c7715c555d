import { useEffect, useState } from 'react';

import { fetchAndStoreAllRestaurants } from '#/orderState/bothMenus/restaurantFetchHooks';
import { hasMarketRestaurants } from '#/orderState/hasMarketRestaurants';
import type { GeoPoint } from '#/restaurants/addresses/addressTypes';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';
import { fetchNearbyRestaurants } from '#/restaurants/search/nearbySearch';

async function findClosest({ latitude, longitude }: GeoPoint) {
  // The search for nearby restaurants looks through the market's list.
  if (!hasMarketRestaurants()) await fetchAndStoreAllRestaurants();
  const [closest] = await fetchNearbyRestaurants(latitude, longitude);
  return closest as RestaurantRecord | undefined;
}

/** The restaurant nearest to the phone. The last one stays until a new one is found. */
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
