import { useNavigation } from '@react-navigation/native';

import { resetBasketToDefault } from '#/basket/basketOperations';
import { useConfig } from '#/core/config/ConfigProvider';
import { store } from '#/core/globalStore/store';
import { logInfo } from '#/core/logging/logger';
import { useOtpSkipCounterStore } from '#/core/member/phone/otpSkipCounterStore';
import { userSlice } from '#/core/member/userSlice';
import { ScreenNames } from '#/core/ScreenNames';
import { useResetToTakeAway } from '#/navigation/tabs/useResetToTakeAway';
import { useTrackDeliveryCheckout } from '#/ordering/checkoutTracking/useTrackDeliveryCheckout';
import { describeOrderToPay } from '#/orders/inDoubt/orderToPay';
import type { DeliveryCheckoutData } from '#/orders/placing/useDeliveryOrderRequest';
import { useVexaDeliveryOrder } from '#/orders/placing/useVexaDeliveryOrder';
import { MODE_TYPE, SERVICE_TYPE } from '#/orderState/orderTypes';
import { PaymentError } from '#/payments/PaymentError';
import { getErrorCode, isCancelledByCustomer } from '#/screens/checkout/flow/checkoutErrors';
import type { CheckoutStrategy } from '#/screens/checkout/flow/CheckoutStrategy';

/** Turns the basket into a delivery. */
export function useBasketDeliveryStrategy(): CheckoutStrategy<DeliveryCheckoutData> {
  const { navigate } = useNavigation();
  const { enablePhoneVerificationForCheckout } = useConfig();
  const { buildOrderRequestObject, createOrder, waitForSuccessfulOrderCreationStatus } =
    useVexaDeliveryOrder();
  const tracking = useTrackDeliveryCheckout();
  const resetToTakeAway = useResetToTakeAway();

  function countSkippedVerification() {
    const isVerified = userSlice.getUser(store.getState())?.isPhoneVerified === true;
    if (!enablePhoneVerificationForCheckout || isVerified) return;
    useOtpSkipCounterStore.getState().increment();
  }

  return {
    async checkout(checkoutData) {
      const { paymentMethod } = checkoutData;
      logInfo('Creating VEXA delivery order request');
      const orderRequest = await buildOrderRequestObject(checkoutData);
      tracking.trackPayNowEvent(orderRequest, paymentMethod);
      logInfo('Calling endpoint to create VEXA delivery order');
      const { id: webOrderNumber, vexaDeliveryId } = await createOrder(orderRequest);
      logInfo(
        `Successfully created VEXA delivery order with id '${webOrderNumber}' (VEXA Delivery ID '${vexaDeliveryId}')`,
      );
      countSkippedVerification();
      return describeOrderToPay({
        modeType: MODE_TYPE.DELIVERY,
        serviceType: SERVICE_TYPE.TAKEAWAY,
        ...{ webOrderNumber, vexaDeliveryId, paymentMethod },
        request: orderRequest,
      });
    },

    trackPaymentMade: ({ order, paymentType }) =>
      tracking.trackPaymentMadeEvent({ ...order, refId: order.refid }, { type: paymentType }),

    awaitAcceptance: ({ webordernumber }) =>
      waitForSuccessfulOrderCreationStatus({ id: webordernumber }),

    trackFailure(error, order) {
      if (!order) logInfo('Error creating VEXA delivery order');
      if (isCancelledByCustomer(error)) return;
      const isPaid = order && !(error instanceof PaymentError);
      tracking.trackOrderFailure(getErrorCode(error), error.name, isPaid ? 'paid' : 'not_paid');
    },

    async leave(keepsBasket) {
      navigate(ScreenNames.tabRecents, {
        screen: ScreenNames.recentOrders,
        params: { showSaveAddressModal: true },
      });
      if (keepsBasket) return;
      // The basket is paid for, so it is emptied even if the collection menu can't be loaded.
      resetBasketToDefault();
      await resetToTakeAway(false, false);
    },
  };
}
