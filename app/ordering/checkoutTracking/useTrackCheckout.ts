import type { CollectBasketInput } from '#/basket/service/CollectBasketInput';
import { store } from '#/core/globalStore/store';
import { usePaymentTracking } from '#/ordering/checkoutTracking/usePaymentTracking';
import type { PaidWith, TrackedOrder } from '#/ordering/checkoutTracking/usePaymentTracking';
import type { ServiceType } from '#/orderState/orderTypes';
import type { PaymentMethod } from '#/payments/paymentTypes';

type PaidOrder = TrackedOrder & { refid: string; serviceType?: string };

type SuccessfulOrder = {
  /** Web order number. */
  orderNumber: string;
  refid: string;
  modeType: CollectBasketInput['modeType'];
  serviceType?: ServiceType;
};

const describeDiscount = () => ({
  discount_type: store.getState().Basket.discounts.at(0)?.discountType,
});

/** Reports how far an order that is collected has come. */
export function useTrackCheckout() {
  const tracking = usePaymentTracking();

  return {
    trackPayNowEvent(order: CollectBasketInput | undefined, paymentMethod: PaymentMethod) {
      if (order) tracking.reportPayNow(order.refid, order, paymentMethod, describeDiscount());
    },

    trackPaymentMadeEvent(order: PaidOrder | undefined, paymentMethod: PaidWith) {
      if (order) tracking.reportPayment(order.refid, order, paymentMethod, describeDiscount());
    },

    trackPurchase(order: PaidOrder | undefined, webOrderNumber: string, paymentMethod: PaidWith) {
      if (!order) return;
      tracking.reportPurchase(order.refid, order, paymentMethod, {
        order_status: 'checked in',
        order_number: webOrderNumber,
        ...describeDiscount(),
      });
    },

    trackOrderSuccess({ orderNumber, refid, modeType, serviceType }: SuccessfulOrder) {
      tracking.reportSuccess(refid, orderNumber, { serviceType, origin: modeType });
    },

    trackOrderUnsuccessfull(errorCode: string | undefined, errorName: string) {
      tracking.reportFailure(errorCode, errorName, 'paid');
    },
  };
}
