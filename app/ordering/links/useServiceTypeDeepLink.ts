import { useEffect, useEffectEvent } from 'react';

import type { OrderLinkParams } from '#/navigation/routeParams';
import type { LinkStatus } from '#/ordering/links/useOrderModeDeepLink';
import { useOrderTypeAdapter } from '#/orderState/activeOrderType';
import { useRestaurantsAdapter } from '#/orderState/useRestaurantsAdapter';
import { isServiceTypeAvailable } from '#/restaurants/hours/serviceAvailability';

/**
 * Makes the service type of a link to a product or the basket active if the restaurant is open for
 * it now. Another restaurant that is chosen later gets the same check.
 */
export function useServiceTypeDeepLink(
  { params }: { params?: OrderLinkParams },
  status: LinkStatus,
) {
  const { setServiceType } = useOrderTypeAdapter();
  const { restaurant, getServiceTypeHours } = useRestaurantsAdapter();

  const follow = useEffectEvent(() => {
    const { modeType, serviceType } = params ?? {};
    if (!modeType || !serviceType || !isServiceTypeAvailable(restaurant, serviceType)) return;
    if (getServiceTypeHours(restaurant, serviceType).isOpen) setServiceType(serviceType);
  });
  // Once more when the link has been followed, as a basket that it fills is to take away by default.
  useEffect(() => follow(), [restaurant?.refid, params, status]);
}
