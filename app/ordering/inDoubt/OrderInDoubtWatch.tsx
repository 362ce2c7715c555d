import { resetBasketToDefault } from '#/basket/basketOperations';
import { useOrderInDoubtAlerts } from '#/ordering/inDoubt/useOrderInDoubtAlerts';
import { useOrderPolling } from '#/ordering/inDoubt/useOrderPolling';
import { usePaymentLook } from '#/ordering/inDoubt/usePaymentLook';
import { isBasketOf } from '#/orders/inDoubt/orderToPay';
import { isBeingPlaced } from '#/orders/recent/liveOrderRules';
import { useRecentOrders } from '#/orders/recent/RecentOrdersProvider';

/** Keeps asking about payments in doubt, and tells the customer what became of them. */
export function OrderInDoubtWatch() {
  const { activeOrders, refreshRecentOrders } = useRecentOrders();
  const look = usePaymentLook();
  const { showNews } = useOrderInDoubtAlerts();

  useOrderPolling(true, async (isWanted) => {
    const wasBeingPlaced = activeOrders.some(isBeingPlaced);
    const found = await look(isWanted);
    if (!found) return false;
    const { news, open } = found;
    // Its words hold for all.
    const last = news.at(-1);
    if (last) {
      // At once, or the same meal could be ordered again.
      if (last.end === 'order' && isBasketOf(last.payment)) resetBasketToDefault();
      showNews(last);
    }
    // What is still being placed without a payment in doubt comes from another phone.
    if (wasBeingPlaced && (last || open.length === 0)) await refreshRecentOrders();
    return !wasBeingPlaced && open.length === 0;
  });

  return null;
}
