import { useDrs } from '#/basket/totals/useDrs';
import { useNow } from '#/core/device/useNow';
import { useOrderRestaurant } from '#/ordering/serviceType/useOrderRestaurant';
import { useRecentOrders } from '#/orders/recent/RecentOrdersProvider';
import { useRecallOrder } from '#/screens/recents/checkIn/useRecallOrder';
import { mapLiveOrder } from '#/screens/recents/liveOrder/mapLiveOrder';

/** A live order as its card shows it, and how to check it in. */
export function useLiveOrder(webOrderNumber: string) {
  const { isDrsEnabledForTakeOutOrders } = useDrs();
  const { setOrderRestaurantInfo, setServiceType, setTableNumber } = useRecentOrders();
  const { liveOrder: entry } = useOrderRestaurant(webOrderNumber);
  const recallOrder = useRecallOrder(entry);
  const now = useNow(60_000);

  const surroundings = { now, hasFixedServiceType: isDrsEnabledForTakeOutOrders() };
  return {
    liveOrder: entry && mapLiveOrder(entry, surroundings),
    recallOrder,
    setOrderRestaurantInfo,
    setServiceType,
    setTableNumber,
  };
}
