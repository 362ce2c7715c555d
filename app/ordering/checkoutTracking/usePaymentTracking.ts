import { useVEXAFoundation } from '#/basket/useVEXAFoundation';
import { events } from '#/core/analytics/events';
import type { EventParams } from '#/core/analytics/EventTracker';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useLatest } from '#/core/hooks/useLatest';
import { getActiveRestaurantServiceAdapter } from '#/orderState/activeRestaurant';
import type { PaymentMethod } from '#/payments/paymentTypes';
import {
  getPaymentTypeForEventTracking,
  savedCardsRollout,
} from '#/payments/savedCards/savedCardsRollout';
import { useFeatureRollout } from '#/payments/savedCards/useFeatureRollout';

type TrackedLine = { name: string; posItemId?: string | number | null };

/** The fields of a paid order that reports need; after a restart of the app, read from storage. */
export type TrackedOrder = { items?: TrackedLine[]; payment: { total: string | number } };

export type PaidWith = Pick<PaymentMethod, 'type'>;

const getRestaurantName = () => getActiveRestaurantServiceAdapter()?.name;

/** The fields that all events about paying for an order have. */
function describeOrder(restaurantId: string, { items = [] }: TrackedOrder) {
  return {
    restaurant_name: getRestaurantName(),
    restaurant_id: restaurantId,
    order_items: items.map(({ name }) => name),
    product_id: items.map(({ posItemId }) => posItemId),
    time: new Date().toString(),
  };
}

/**
 * Reports how far an order has come. `details` are the fields that only collected orders or only
 * deliveries have, or that they write differently.
 */
export function usePaymentTracking() {
  const { trackEvent, trackPaymentInfo } = useEventTracker();
  const { isEnabled: isSavedCardsEnabled } = useFeatureRollout(savedCardsRollout);
  const getFoundation = useLatest(useVEXAFoundation());

  const getPaymentType = (paymentMethod: PaidWith) =>
    getPaymentTypeForEventTracking({ paymentMethod, isSavedCardsEnabled });

  return {
    reportPayNow(
      restaurantId: string,
      order: TrackedOrder,
      paidWith: PaidWith,
      details: EventParams,
    ) {
      trackEvent(events.payNow, {
        ...describeOrder(restaurantId, order),
        payment_type: getPaymentType(paidWith),
        basket_value: Number(order.payment.total),
        order_status: 'not_paid',
        foundation_amount: getFoundation().getFoundationAmountForEventTracking(),
        ...details,
      });
    },

    reportPayment(
      restaurantId: string,
      order: TrackedOrder & { serviceType?: string },
      paidWith: PaidWith,
      details: EventParams,
    ) {
      const paymentType = getPaymentType(paidWith);
      const total = Number(order.payment.total);
      trackPaymentInfo({
        paymentMethod: paymentType,
        serviceType: order.serviceType,
        restaurantId,
        restaurantName: getRestaurantName(),
        basketValue: total,
      });
      trackEvent(events.preauthPurchase, {
        ...describeOrder(restaurantId, order),
        payment_successful: true,
        payment_method: paymentType,
        checkout_value: total,
        order_status: 'paid',
        ...details,
      });
    },

    reportSuccess(restaurantId: string, orderNumber: string, details: EventParams) {
      trackEvent(events.orderSuccessful, {
        restaurantId,
        restaurantName: getRestaurantName(),
        orderStatus: 'successful',
        transaction_id: orderNumber,
        ...details,
      });
    },

    reportPurchase(
      restaurantId: string,
      order: TrackedOrder,
      paidWith: PaidWith,
      details: EventParams,
    ) {
      trackEvent(events.purchase, {
        ...describeOrder(restaurantId, order),
        payment_method: getPaymentType(paidWith),
        checkout_value: Number(order.payment.total),
        ...details,
      });
    },

    reportFailure(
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
