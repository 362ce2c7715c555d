import { usePaymentTracking } from '#/ordering/checkoutTracking/usePaymentTracking';
import type { PaidWith, TrackedOrder } from '#/ordering/checkoutTracking/usePaymentTracking';
import type { OrderInput } from '#/orders/placing/deliveryOrderDocuments';
import { MODE_TYPE } from '#/orderState/orderTypes';
import type { PaymentMethod } from '#/payments/paymentTypes';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import { formatDuration } from '#/restaurants/hours/formatDuration';

type PaidDelivery = TrackedOrder & { refId: string };

function getDeliveryTime(): string {
  const { begin, end } = useFindRestaurantStore.getState().deliveryQuote?.estimatedDuration ?? {};
  return formatDuration(begin, end);
}

/** Reports how far a delivery has come. */
export function useTrackDeliveryCheckout() {
  const tracking = usePaymentTracking();

  return {
    trackPayNowEvent(order: OrderInput, paymentMethod: PaymentMethod) {
      tracking.reportPayNow(order.refId, order, paymentMethod, {
        // Numbers here, texts in the other events: reports are built on it.
        product_id: order.items.map(({ posItemId }) => Number(posItemId)),
      });
    },

    trackPaymentMadeEvent(order: PaidDelivery, paymentMethod: PaidWith) {
      const delivery = { ...order, serviceType: MODE_TYPE.DELIVERY };
      tracking.reportPayment(order.refId, delivery, paymentMethod, {
        time_to_deliver: getDeliveryTime(),
      });
    },

    trackOrderSuccess(order: Pick<PaidDelivery, 'refId'>, orderId: string) {
      tracking.reportSuccess(order.refId, orderId, {
        serviceType: MODE_TYPE.DELIVERY,
        origin: MODE_TYPE.DELIVERY,
        timeToDeliver: getDeliveryTime(),
      });
    },

    trackPurchase(
      order: PaidDelivery,
      { id, vexaDeliveryId }: { id: string; vexaDeliveryId?: string },
      paymentMethod: PaidWith,
    ) {
      tracking.reportPurchase(order.refId, order, paymentMethod, {
        order_status: 'paid',
        transaction_id: id,
        order_number: vexaDeliveryId,
      });
    },

    trackOrderFailure: tracking.reportFailure,
  };
}
