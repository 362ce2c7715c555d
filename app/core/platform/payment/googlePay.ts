import { recordSdkCall } from '#/core/platform/sdks/sdkCalls';

/** A payment method as in the W3C's Payment Request API. */
export type PaymentMethodData = { supportedMethods: string; data: Record<string, unknown> };

/**
 * Whether the phone can pay with this method. A stand-in that always says no; the real SDK plugs in
 * here.
 */
export async function canMakePayment(method: PaymentMethodData): Promise<boolean> {
  recordSdkCall('googlePay', 'canMakePayment', method);
  return false;
}
