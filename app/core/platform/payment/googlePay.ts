import { recordSdkCall } from '#/core/platform/sdks/sdkCalls';

/** A payment method as in the W3C's Payment Request API. */
export type PaymentMethodData = { supportedMethods: string; data: Record<string, unknown> };

/** Whether the phone can pay with this method. This stand-in can't; the real SDK plugs in here. */
export async function canMakePayment(method: PaymentMethodData): Promise<boolean> {
  recordSdkCall('googlePay', 'canMakePayment', method);
  return false;
}
