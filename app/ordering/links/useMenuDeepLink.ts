import type { OrderLinkParams } from '#/navigation/routeParams';
import { useOrderModeDeepLink } from '#/ordering/links/useOrderModeDeepLink';
import { useOrderTypeAdapter } from '#/orderState/activeOrderType';
import { getActiveRestaurantServiceAdapter } from '#/orderState/activeRestaurant';
import { isServiceTypeAvailable } from '#/restaurants/hours/serviceAvailability';

/** Opens the menu of a link's restaurant, order mode and service type. True until that is done. */
export function useMenuDeepLink(route: { params?: OrderLinkParams }): boolean {
  const { setServiceType } = useOrderTypeAdapter();

  const status = useOrderModeDeepLink(route, ({ refid, serviceType }) => {
    if (!refid || !isServiceTypeAvailable(getActiveRestaurantServiceAdapter(), serviceType)) return;
    setServiceType(serviceType);
  });
  return status === 'following';
}
