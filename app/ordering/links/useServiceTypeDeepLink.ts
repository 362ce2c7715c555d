import { useEffect, useEffectEvent } from 'react';

import type { OrderLinkParams } from '#/navigation/routeParams';
import { isServiceTypeAvailable } from '#/restaurants/hours/serviceAvailability';
import { useOrderTypeAdapter } from '#/restaurants/orderType/useOrderType';
import { useRestaurantsAdapter } from '#/restaurants/useRestaurantsAdapter';

/** Puts the service type of a link in force, where the restaurant is open for it now. */
export function useServiceTypeDeepLink({ params }: { params?: OrderLinkParams }) {
  const { modeType, serviceType } = params ?? {};
  const { setServiceType } = useOrderTypeAdapter();
  const { restaurant, getServiceTypeHours } = useRestaurantsAdapter();

  const apply = useEffectEvent(() => {
    if (!modeType || !serviceType) return;
    if (!isServiceTypeAvailable(restaurant, serviceType)) return;
    if (getServiceTypeHours(restaurant, serviceType).isOpen) setServiceType(serviceType);
  });
  useEffect(() => apply(), [restaurant?.refid, serviceType]);
}
