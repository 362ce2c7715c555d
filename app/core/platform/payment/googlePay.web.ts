import { buildEnv } from '#/core/platform/app/buildEnv';
import type { PaymentMethodData } from '#/core/platform/payment/googlePay';
import { recordSdkCall } from '#/core/platform/sdks/sdkCalls';

/** Whether the local payment page can pay with this method, which the local services decide. */
export async function canMakePayment(method: PaymentMethodData): Promise<boolean> {
  recordSdkCall('googlePay', 'canMakePayment', method);
  const response = await fetch(`${buildEnv('PAYMENT_GATEWAY_URL')}/google-pay`);
  return (await response.json()).isReady;
}
