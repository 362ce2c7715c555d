import { useEffect, useEffectEvent, useState } from 'react';

import { logError } from '#/core/logging/logger';
import { useRecentOrders } from '#/orders/RecentOrdersProvider';
import { useRestaurantsAdapter } from '#/restaurants/useRestaurantsAdapter';

/** A live order and its restaurant, which this phone may have to ask for. */
export function useOrderRestaurant(webordernumber?: string) {
  const { activeOrders, setOrderRestaurantInfo } = useRecentOrders();
  const { restaurant: chosen, getARestaurant } = useRestaurantsAdapter();
  const [isMissing, setIsMissing] = useState(false);

  const liveOrder = activeOrders.find((entry) => entry.webordernumber === webordernumber);
  const restaurant = liveOrder?.restaurant ?? liveOrder?.order.restaurant;
  const refid = liveOrder?.order.refid;

  const load = useEffectEvent(async (id: string) => {
    const loaded = id === chosen?.refid ? chosen : await getARestaurant(id);
    if (loaded && webordernumber) setOrderRestaurantInfo(webordernumber, loaded);
    return loaded !== undefined;
  });
  useEffect(() => {
    if (refid) load(refid).then((isLoaded) => setIsMissing(!isLoaded), logError);
  }, [refid]);

  return { liveOrder, restaurant, hasFailed: !liveOrder || (isMissing && !restaurant) };
}
