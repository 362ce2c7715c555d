import type { CollectBasketInput } from '#/basket/CollectBasketInput';
import { events } from '#/core/analytics/events';
import { store } from '#/core/globalStore/store';
import type { PaymentMethod } from '#/payments/paymentTypes';
import { getActiveRestaurantServiceAdapter } from '#/restaurants/activeRestaurant';
import type { ServiceType } from '#/restaurants/orderType/orderTypes';
import { describeOrder } from '#/ordering/checkoutTracking/describeOrder';
import type { TrackedOrder } from '#/ordering/checkoutTracking/describeOrder';
import { usePaymentTracking } from '#/ordering/checkoutTracking/usePaymentTracking';

type PaidOrder = TrackedOrder & { refid: string; serviceType?: string };
type PaidWith = Pick<PaymentMethod, 'type'>;

type SuccessfulOrder = {
  /** Web order number. */
  orderNumber: string;
  refid: string;
  modeType: CollectBasketInput['modeType'];
  serviceType?: ServiceType;
};

const getDiscountType = () => store.getState().Basket.discounts.at(0)?.discountType;

/** Reports how far an order that is collected has come. */
export function useTrackCheckout() {
  const { trackEvent, trackPaymentInfo, getPaymentType, getFoundationAmount } =
    usePaymentTracking();

  return {
    trackPayNowEvent(order: CollectBasketInput | undefined, paymentMethod: PaymentMethod) {
      if (!order) return;
      trackEvent(events.payNow, {
        ...describeOrder(order.refid, order.items),
        payment_type: getPaymentType(paymentMethod),
        basket_value: Number(order.payment.total),
        discount_type: getDiscountType(),
        order_status: 'not_paid',
        foundation_amount: getFoundationAmount(),
      });
    },

    trackPaymentMadeEvent(order: PaidOrder | undefined, paymentMethod: PaidWith) {
      if (!order) return;
      const paymentType = getPaymentType(paymentMethod);
      const total = Number(order.payment.total);
      const description = describeOrder(order.refid, order.items);
      trackPaymentInfo({
        paymentMethod: paymentType,
        serviceType: order.serviceType,
        restaurantId: order.refid,
        restaurantName: description.restaurant_name,
        basketValue: total,
      });
      trackEvent(events.preauthPurchase, {
        ...description,
        payment_successful: true,
        payment_method: paymentType,
        checkout_value: total,
        order_status: 'paid',
        discount_type: getDiscountType(),
      });
    },

    trackPurchase(order: PaidOrder | undefined, webOrderNumber: string, paymentMethod: PaidWith) {
      if (!order) return;
      trackEvent(events.purchase, {
        ...describeOrder(order.refid, order.items),
        order_status: 'checked in',
        payment_method: getPaymentType(paymentMethod),
        checkout_value: Number(order.payment.total),
        order_number: webOrderNumber,
        discount_type: getDiscountType(),
      });
    },

    trackOrderSuccess({ orderNumber, refid, modeType, serviceType }: SuccessfulOrder) {
      trackEvent(events.orderSuccessful, {
        serviceType,
        origin: modeType,
        restaurantId: refid,
        restaurantName: getActiveRestaurantServiceAdapter()?.name,
        orderStatus: 'successful',
        transaction_id: orderNumber,
      });
    },

    trackOrderUnsuccessfull(errorCode: string | undefined, errorName: string) {
      trackEvent(events.orderUnsuccessful, {
        order_status: 'paid',
        error_name: errorName,
        error_code: errorCode,
      });
    },
  };
}
