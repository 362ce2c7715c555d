import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { logError } from '#/core/logging/logger';
import { useRecentOrders } from '#/orders/recent/RecentOrdersProvider';
import { useRestaurantsAdapter } from '#/orderState/useRestaurantsAdapter';

/** A live order and its restaurant, which is loaded if this phone doesn't know it. */
export function useOrderRestaurant(webordernumber?: string) {
  const { activeOrders, setOrderRestaurantInfo } = useRecentOrders();
  const { restaurant: chosen, getARestaurant } = useRestaurantsAdapter();
  const [isMissing, setIsMissing] = useState(false);
  const asked = useRef<string>(undefined);

  const liveOrder = activeOrders.find((entry) => entry.webordernumber === webordernumber);
  const restaurant = liveOrder?.restaurant ?? liveOrder?.order.restaurant;
  const order = liveOrder?.order;

  const load = useEffectEvent(async (refid: string) => {
    if (asked.current === refid) return;
    asked.current = refid;
    const loaded = refid === chosen?.refid ? chosen : await getARestaurant(refid);
    if (!loaded) asked.current = undefined;
    else if (webordernumber) setOrderRestaurantInfo(webordernumber, loaded);
    setIsMissing(!loaded);
  });
  // Each refresh of the orders brings a new record, and with it another try after a failure.
  useEffect(() => {
    if (order?.refid) load(order.refid).catch(logError);
  }, [order]);

  return { liveOrder, restaurant, hasFailed: !liveOrder || (isMissing && !restaurant) };
}
