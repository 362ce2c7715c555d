import { useTrackCheckout } from '#/ordering/checkoutTracking/useTrackCheckout';
import { useTrackDeliveryCheckout } from '#/ordering/checkoutTracking/useTrackDeliveryCheckout';
import type { OrderToPay } from '#/orders/inDoubt/orderToPay';
import { isDelivery, MODE_TYPE } from '#/orderState/orderTypes';

/** Reports an order that a restaurant has. */
export function useTrackPlacedOrder() {
  const collect = useTrackCheckout();
  const delivery = useTrackDeliveryCheckout();

  return function trackPlacedOrder({
    order,
    webordernumber,
    vexaDeliveryId,
    serviceType,
    paymentType,
  }: OrderToPay) {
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
  };
}
