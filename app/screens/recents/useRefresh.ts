import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';

import { useRecentOrders } from '#/orders/recent/RecentOrdersProvider';
import { useVexaDeliveryRecentOrders } from '#/orders/tracking/deliveryTracking';

/** Reads the orders whenever the screen comes into view, and when the customer pulls it down. */
export function useRefresh() {
  const { refreshRecentOrders, setIsLoading, outcome } = useRecentOrders();
  const { refresh: refreshDeliveries } = useVexaDeliveryRecentOrders();
  const [isPulled, setIsPulled] = useState(false);

  const refresh = useCallback(async () => {
    refreshDeliveries();
    await refreshRecentOrders();
  }, [refreshDeliveries, refreshRecentOrders]);

  // `useCallback` on purpose: the effect runs again with each new function.
  useFocusEffect(
    useCallback(() => {
      void refresh();
    }, [refresh]),
  );

  async function pull() {
    setIsPulled(true);
    setIsLoading();
    await refresh();
    setIsPulled(false);
  }

  return { isPulled, outcome, pull };
}
