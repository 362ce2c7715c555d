import { useEffect } from 'react';

import { useConfig } from '#/core/config/ConfigProvider';
import { useNow } from '#/core/device/useNow';
import { RestaurantError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import { getOfferedServiceTypes } from '#/ordering/serviceType/offeredServiceTypes';
import type { MaybeRestaurant } from '#/restaurants/restaurantTypes';

/** A restaurant's service types with their hours, kept up to date; null until it is known. */
export function useOfferedServiceTypes(restaurant: MaybeRestaurant) {
  const { serviceTypesDisplayOrder } = useConfig();
  const now = useNow(30_000);
  const serviceTypes = restaurant
    ? getOfferedServiceTypes(restaurant, serviceTypesDisplayOrder, now)
    : null;

  const hasNone = serviceTypes?.[0] && serviceTypes.every(({ available }) => !available);
  const refId = restaurant?.refid;
  useEffect(() => {
    if (!hasNone) return;
    logError(new Error('no available service types'), RestaurantError.AbsentServiceType, { refId });
  }, [hasNone, refId]);

  return serviceTypes;
}
