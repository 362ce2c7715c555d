import { logError } from '#/core/logging/logger';
import { useLatest } from '#/core/utils/useLatest';
import type { OrderInDoubt } from '#/orders/orderInDoubt';
import { useRecentOrders } from '#/orders/RecentOrdersProvider';
import { usePromotions } from '#/promotions/PromotionsProvider';
import { useTrackCheckout } from '#/screens/checkout/tracking/useTrackCheckout';
import { useTrackDeliveryCheckout } from '#/screens/checkout/tracking/useTrackDeliveryCheckout';

/** What follows when a restaurant has an order. Nothing of it may spoil the customer's success. */
export function useWelcomeOrder() {
  const { setNewOrder } = useRecentOrders();
  const getPromotions = useLatest(usePromotions());
  const collect = useTrackCheckout();
  const delivery = useTrackDeliveryCheckout();

  function track(order: OrderInDoubt) {
    const { webOrderNumber, paymentMethod, serviceType } = order;
    if (order.modeType === 'Delivery') {
      const { orderRequest, vexaDeliveryId } = order;
      delivery.trackOrderSuccess(orderRequest, webOrderNumber);
      const created = { id: webOrderNumber, vexaDeliveryId };
      delivery.trackPurchase(orderRequest, created, paymentMethod);
    } else {
      const { orderRequest, modeType } = order;
      const { refid } = orderRequest;
      collect.trackOrderSuccess({ orderNumber: webOrderNumber, refid, modeType, serviceType });
      collect.trackPurchase(orderRequest, webOrderNumber, paymentMethod);
    }
  }

  return async function welcomeOrder(order: OrderInDoubt) {
    await setNewOrder(order.webOrderNumber, order.serviceType).catch(logError);
    getPromotions().refreshRewards?.().catch(logError);
    track(order);
  };
}
