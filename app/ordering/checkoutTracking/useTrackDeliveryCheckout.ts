import { events } from '#/core/analytics/events';
import type { OrderInput } from '#/orders/deliveryOrderDocuments';
import type { PaymentMethod } from '#/payments/paymentTypes';
import { getActiveRestaurantServiceAdapter } from '#/restaurants/activeRestaurant';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import { formatDuration } from '#/restaurants/hours/formatDuration';
import { MODE_TYPE } from '#/restaurants/orderType/orderTypes';
import { describeOrder } from '#/ordering/checkoutTracking/describeOrder';
import type { TrackedOrder } from '#/ordering/checkoutTracking/describeOrder';
import { usePaymentTracking } from '#/ordering/checkoutTracking/usePaymentTracking';

type PaidDelivery = TrackedOrder & { refId: string };
type PaidWith = Pick<PaymentMethod, 'type'>;

function getDeliveryTime(): string {
  const { begin, end } = useFindRestaurantStore.getState().deliveryQuote?.estimatedDuration ?? {};
  return formatDuration(begin, end);
}

/** Reports how far a delivery has come. */
export function useTrackDeliveryCheckout() {
  const { trackEvent, trackPaymentInfo, getPaymentType, getFoundationAmount } =
    usePaymentTracking();

  return {
    trackPayNowEvent(order: OrderInput, paymentMethod: PaymentMethod) {
      const description = describeOrder(order.refId, order.items);
      trackEvent(events.payNow, {
        ...description,
        // Numbers here, texts in the other events: reports are built on it.
        product_id: description.product_id.map(Number),
        payment_type: getPaymentType(paymentMethod),
        basket_value: Number(order.payment.total),
        order_status: 'not_paid',
        foundation_amount: getFoundationAmount(),
      });
    },

    trackPaymentMadeEvent(order: PaidDelivery, paymentMethod: PaidWith) {
      const paymentType = getPaymentType(paymentMethod);
      const total = Number(order.payment.total);
      const description = describeOrder(order.refId, order.items);
      trackPaymentInfo({
        paymentMethod: paymentType,
        serviceType: MODE_TYPE.DELIVERY,
        restaurantId: order.refId,
        restaurantName: description.restaurant_name,
        basketValue: total,
      });
      trackEvent(events.preauthPurchase, {
        ...description,
        payment_successful: true,
        payment_method: paymentType,
        checkout_value: total,
        order_status: 'paid',
        time_to_deliver: getDeliveryTime(),
      });
    },

    trackOrderSuccess(order: Pick<PaidDelivery, 'refId'>, orderId: string) {
      trackEvent(events.orderSuccessful, {
        serviceType: MODE_TYPE.DELIVERY,
        origin: MODE_TYPE.DELIVERY,
        restaurantId: order.refId,
        restaurantName: getActiveRestaurantServiceAdapter()?.name,
        orderStatus: 'successful',
        timeToDeliver: getDeliveryTime(),
        transaction_id: orderId,
      });
    },

    trackPurchase(
      order: PaidDelivery,
      { id, vexaDeliveryId }: { id: string; vexaDeliveryId?: string },
      paymentMethod: PaidWith,
    ) {
      trackEvent(events.purchase, {
        ...describeOrder(order.refId, order.items),
        order_status: 'paid',
        transaction_id: id,
        payment_method: getPaymentType(paymentMethod),
        checkout_value: Number(order.payment.total),
        order_number: vexaDeliveryId,
      });
    },

    trackOrderFailure(
      errorCode: string | undefined,
      errorName: string,
      orderStatus: 'not_paid' | 'paid',
    ) {
      trackEvent(events.orderUnsuccessful, {
        error_code: errorCode,
        error_name: errorName,
        order_status: orderStatus,
      });
    },
  };
}
