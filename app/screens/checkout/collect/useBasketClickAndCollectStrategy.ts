import { useNavigation } from '@react-navigation/native';

import { useBasket } from '#/basket/useBasket';
import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useOrderInceptionStore } from '#/core/analytics/orderInceptionStore';
import { useConfig } from '#/core/config/ConfigProvider';
import { logInfo } from '#/core/logging/logger';
import { ScreenNames } from '#/core/ScreenNames';
import { useTrackCheckout } from '#/ordering/checkoutTracking/useTrackCheckout';
import { describeOrderToPay } from '#/orders/inDoubt/orderToPay';
import { useOrder } from '#/orders/placing/useOrder';
import { getServiceTypeAdapter } from '#/orderState/activeOrderType';
import { MODE_TYPE, SERVICE_TYPE } from '#/orderState/orderTypes';
import { PaymentError } from '#/payments/PaymentError';
import { getErrorCode, isCancelledByCustomer } from '#/screens/checkout/flow/checkoutErrors';
import type { CheckoutStrategy } from '#/screens/checkout/flow/CheckoutStrategy';
import type { CheckoutFormValues } from '#/ui-kit/forms/schemas';

/** Turns the basket into an order to collect. */
export function useBasketClickAndCollectStrategy(): CheckoutStrategy<CheckoutFormValues> {
  const { navigate } = useNavigation();
  const { enableBasketServiceCollectCheckout } = useConfig();
  const { checkoutCollectBasket, claimDiscounts, emptyBasket } = useBasket();
  const { buildOrderRequestObject, createOrder, pollOrderStatus } = useOrder();
  const { trackScreenView } = useEventTracker();
  const tracking = useTrackCheckout();
  const { addActiveOrder, removeActiveOrder } = useOrderInceptionStore();

  return {
    async checkout({ paymentMethod }) {
      const orderRequest = await buildOrderRequestObject(paymentMethod);
      tracking.trackPayNowEvent(orderRequest, paymentMethod);
      const serviceType = getServiceTypeAdapter() ?? SERVICE_TYPE.TAKEAWAY;
      if (!enableBasketServiceCollectCheckout) await claimDiscounts(orderRequest);
      const place = enableBasketServiceCollectCheckout ? checkoutCollectBasket : createOrder;
      const { webOrderNumber } = await place(orderRequest);
      addActiveOrder(webOrderNumber);
      return describeOrderToPay({
        modeType: MODE_TYPE.COLLECT,
        ...{ webOrderNumber, paymentMethod, serviceType },
        request: orderRequest,
      });
    },

    trackPaymentMade: ({ order, paymentType }) =>
      tracking.trackPaymentMadeEvent(order, { type: paymentType }),

    awaitAcceptance: ({ webordernumber }) => pollOrderStatus(webordernumber),

    trackFailure(error, order) {
      logInfo('Create new order error');
      trackScreenView(events.paymentFailed);
      if (order && error instanceof PaymentError) removeActiveOrder(order.webordernumber);
      if (isCancelledByCustomer(error)) return;
      tracking.trackOrderUnsuccessfull(getErrorCode(error), error.message);
    },

    async leave(keepsBasket) {
      navigate(ScreenNames.tabRecents);
      if (!keepsBasket) emptyBasket();
    },
  };
}
