import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useConfig } from '#/core/config/ConfigProvider';
import { EnvUtils } from '#/core/config/EnvUtils';
import type { TextPath } from '#/core/config/settingPaths';
import { useBuildNumber } from '#/core/device/useBuildNumber';
import { useLatest } from '#/core/hooks/useLatest';
import { isError } from '#/core/logging/errorMessage';
import { getCurrencyCode } from '#/core/market/currencyCode';
import { deviceInfo } from '#/core/platform/device/deviceInfo';
import type { GatewayResponse } from '#/core/platform/payment/cardGatewayTypes';
import { useOrderTypeAdapter } from '#/orderState/activeOrderType';
import { useActiveRestaurantAdapter } from '#/orderState/activeRestaurant';
import { getGatewayConfiguration } from '#/payments/gatewayConfiguration';
import { getPaymentRefusal, payAtGateway } from '#/payments/payAtGateway';
import { usePaymentClient } from '#/payments/PaymentClientProvider';
import { PaymentError, PaymentErrorCode } from '#/payments/PaymentError';
import { createPaymentSession, sessionFailure } from '#/payments/paymentSession';
import type { MakePayment, PaymentMethod, PaymentRequest } from '#/payments/paymentTypes';
import {
  getPaymentTypeForEventTracking,
  savedCardsRollout,
} from '#/payments/savedCards/savedCardsRollout';
import { useFeatureRollout } from '#/payments/savedCards/useFeatureRollout';

/** Settings with the gateway's tokens; wallets pay without 3-D Secure. */
const tokenSettings: Record<PaymentMethod['type'], TextPath> = {
  ApplePay: 'judopay.tokenNon3DS',
  GooglePay: 'judopay.tokenNon3DS',
  Card: 'judopay.token',
  SavedCard: 'judopay.token',
};

function gatewayTokenFor({ type }: PaymentMethod): string {
  if (type in tokenSettings) return EnvUtils.getEnvParamOrThrow(tokenSettings[type]);
  const message = `Unknown payment method '${type}'`;
  throw new PaymentError(PaymentErrorCode.UnknownPaymentMethod, message);
}

function toPaymentError(error: unknown): PaymentError {
  if (error instanceof PaymentError) return error;
  return new PaymentError(PaymentErrorCode.UnknownError, isError(error) ? error.message : null);
}

/** Reserves the amount of an order; the back end collects it later. */
export function usePayment(): { makePayment: MakePayment } {
  const { isEnabled: isSavedCardsEnabled } = useFeatureRollout(savedCardsRollout);
  const latest = useLatest({
    client: usePaymentClient(),
    restaurant: useActiveRestaurantAdapter(),
    modeType: useOrderTypeAdapter().modeType ?? '',
    originVersion: useBuildNumber().buildNumber,
    ravelin: useConfig().ravelin,
    isSavedCardsEnabled,
  });
  const { trackEvent, trackScreenView } = useEventTracker();

  /** Opens a session for the payment, and gives the gateway's answer. */
  async function pay(request: PaymentRequest): Promise<GatewayResponse> {
    const { client, restaurant, modeType, originVersion, ravelin } = latest();
    const { paymentMethod, amount, webOrderId: webOrderNumber } = request;
    const token = gatewayTokenFor(paymentMethod);
    const currency = getCurrencyCode();
    const { judopayid: judoId, refid: refId, storeid: storeId = '' } = restaurant ?? {};
    if (!judoId || !refId) throw sessionFailure();

    const keepsCards = paymentMethod.type !== 'Card' || latest().isSavedCardsEnabled;
    const session = await createPaymentSession(client, {
      ...{ webOrderNumber, amount, currency, token },
      cardId: paymentMethod.type === 'SavedCard' ? paymentMethod.card.id : undefined,
      deviceId: keepsCards ? deviceInfo.uniqueId() : undefined,
    });
    const origin = { origin: 'App', originVersion };
    const configuration = getGatewayConfiguration(request, session, {
      ...{ judoId, currency, ravelin },
      metadata: { webOrderNumber, modeType, ...origin, refId, storeId },
    });
    const authorisation = { token, paymentSession: session.paymentSessionReference };
    return payAtGateway(authorisation, paymentMethod, configuration);
  }

  async function makePayment(request: PaymentRequest): Promise<void> {
    const { paymentMethod } = request;
    const payment_type = getPaymentTypeForEventTracking({
      paymentMethod,
      isSavedCardsEnabled: latest().isSavedCardsEnabled,
    });
    const outcome = await pay(request).catch(toPaymentError);
    const isAnswered = !(outcome instanceof PaymentError);
    if (isAnswered) trackEvent(events.addPaymentInfo);

    const failure = isAnswered ? getPaymentRefusal(outcome) : outcome;
    if (!failure) {
      trackEvent(events.paymentStatus, { payment_successful: true, payment_type });
      return;
    }
    // What the bank may still pay is reported later, with the end of the order.
    const isFailed = failure.gateway !== 'at work';
    if (isFailed && failure.code !== PaymentErrorCode.UserCancelled) {
      trackEvent(events.paymentStatus, { payment_successful: false, payment_type });
      trackScreenView(events.paymentFailed);
    }
    throw failure;
  }

  return { makePayment };
}
