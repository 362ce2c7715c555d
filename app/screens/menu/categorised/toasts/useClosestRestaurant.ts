import { useEffect, useState } from 'react';

import { findClosestRestaurant } from '#/orderState/marketRestaurants';
import type { GeoPoint } from '#/restaurants/addresses/addressTypes';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';

/** The restaurant nearest to the phone. The last one stays until a new one is found. */
export function useClosestRestaurant(deviceLocation: GeoPoint | undefined) {
  const [closestRestaurant, setClosestRestaurant] = useState<RestaurantRecord>();

  useEffect(() => {
    if (!deviceLocation) return undefined;
    let isNewest = true;
    void findClosestRestaurant(deviceLocation).then((closest) => {
      if (isNewest && closest) setClosestRestaurant(closest);
    });
    return () => {
      isNewest = false;
    };
  }, [deviceLocation]);

  return closestRestaurant;
}
