import { useLatest } from '#/core/hooks/useLatest';
import { logError } from '#/core/logging/logger';
import { useTrackCheckout } from '#/ordering/checkoutTracking/useTrackCheckout';
import { useTrackDeliveryCheckout } from '#/ordering/checkoutTracking/useTrackDeliveryCheckout';
import { settleSuccess } from '#/orders/inDoubt/orderInDoubt';
import type { OrderInDoubt } from '#/orders/inDoubt/orderInDoubt';
import { useRecentOrders } from '#/orders/recent/RecentOrdersProvider';
import { isDelivery, MODE_TYPE } from '#/orderState/orderTypes';
import { usePromotions } from '#/promotions/PromotionsProvider';

/** What follows once a restaurant has an order. Failures are only logged: the order succeeded. */
export function useCompleteOrder() {
  const { setNewOrder } = useRecentOrders();
  const getPromotions = useLatest(usePromotions());
  const collect = useTrackCheckout();
  const delivery = useTrackDeliveryCheckout();

  function track({
    order,
    webordernumber,
    vexaDeliveryId,
    serviceType,
    paymentType,
  }: OrderInDoubt) {
    const { refid } = order;
    const paidWith = { type: paymentType };
    if (isDelivery(order.modeType)) {
      const request = { ...order, refId: refid };
      delivery.trackOrderSuccess(request, webordernumber);
      delivery.trackPurchase(request, { id: webordernumber, vexaDeliveryId }, paidWith);
    } else {
      const modeType = MODE_TYPE.COLLECT;
      collect.trackOrderSuccess({ orderNumber: webordernumber, refid, modeType, serviceType });
      collect.trackPurchase(order, webordernumber, paidWith);
    }
  }

  /** Settles the order and returns it; undefined when something else has settled it meanwhile. */
  return async function completeOrder(order: OrderInDoubt, isMine = () => true) {
    // Added before it is settled, so that it never leaves the list.
    await setNewOrder(order.webordernumber, order.serviceType).catch(logError);
    const settled = isMine() ? settleSuccess(order.webordernumber) : undefined;
    if (!settled) return undefined;
    getPromotions().refreshRewards?.().catch(logError);
    track(settled);
    return settled;
  };
}
