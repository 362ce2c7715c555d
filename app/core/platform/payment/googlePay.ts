import { recordSdkCall } from '#/core/platform/sdks/sdkCalls';

/** A payment method as the W3C's payment requests describe it. */
export type PaymentMethodData = { supportedMethods: string; data: Record<string, unknown> };

/** Whether the phone can pay by this method. A stand-in that can't; the real facility plugs in here. */
export async function canMakePayment(method: PaymentMethodData): Promise<boolean> {
  recordSdkCall('googlePay', 'canMakePayment', method);
  return false;
}
