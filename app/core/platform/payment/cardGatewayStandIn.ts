import type {
  CardGateway,
  GatewayAuthorisation,
  GatewayConfiguration,
  GatewayResponse,
} from '#/core/platform/payment/cardGatewayTypes';
import { recordSdkCall } from '#/core/platform/sdks/sdkCalls';

/** The details that the local payment page needs. */
type SheetPayment = {
  paymentSession: string;
  method: 'Card' | 'SavedCard' | 'ApplePay' | 'GooglePay';
  judoId: string;
  amount: string;
  currency: string;
  cardToken?: string;
  cardAddress?: GatewayConfiguration['cardAddress'];
};

const results = ['Success', 'Declined', 'Error', 'Unknown'] as const;

/** Reads the payment page's answer. `failure` in it stands for a call that fails. */
function readAnswer(answer: unknown): GatewayResponse {
  const { result, message, failure } = Object(answer);
  if (failure) throw new Error(String(failure));
  return { result: results.find((each) => each === result) ?? 'Unknown', message: String(message) };
}

/** A stand-in for the gateway; `pay` is the platform's way to pay at the local services. */
export function standInGateway(pay: (payment: SheetPayment) => Promise<unknown>) {
  return ({ paymentSession }: GatewayAuthorisation, isSandboxed: boolean): CardGateway => {
    async function reserve(
      operation: keyof CardGateway,
      configuration: GatewayConfiguration,
      payment: Pick<SheetPayment, 'method' | 'cardToken'>,
    ) {
      recordSdkCall('cardGateway', operation, { isSandboxed, ...configuration });
      const { judoId, amount, cardAddress } = configuration;
      const { value, currency } = amount;
      return readAnswer(
        await pay({ ...payment, paymentSession, judoId, amount: value, currency, cardAddress }),
      );
    }
    return {
      invokeTransaction: (_, configuration) =>
        reserve('invokeTransaction', configuration, { method: 'Card' }),
      invokeApplePay: (_, configuration) =>
        reserve('invokeApplePay', configuration, { method: 'ApplePay' }),
      invokeGooglePay: (_, configuration) =>
        reserve('invokeGooglePay', configuration, { method: 'GooglePay' }),
      performTokenTransaction: (_, configuration, cardToken) =>
        reserve('performTokenTransaction', configuration, { method: 'SavedCard', cardToken }),
    };
  };
}
