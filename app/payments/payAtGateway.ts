import { isError } from '#/core/logging/errorMessage';
import { openCardGateway } from '#/core/platform/payment/cardGateway';
import type {
  GatewayAuthorisation,
  GatewayConfiguration,
  GatewayResponse,
} from '#/core/platform/payment/cardGatewayTypes';
import { isGatewaySandboxed } from '#/payments/gatewayConfiguration';
import { PaymentError, PaymentErrorCode } from '#/payments/PaymentError';
import type { PaymentMethod } from '#/payments/paymentTypes';

function reserve(
  authorisation: GatewayAuthorisation,
  method: PaymentMethod,
  configuration: GatewayConfiguration,
): Promise<GatewayResponse> {
  const gateway = openCardGateway(authorisation, isGatewaySandboxed());
  switch (method.type) {
    case 'ApplePay':
      return gateway.invokeApplePay('PreAuth', configuration);
    case 'GooglePay':
      return gateway.invokeGooglePay('PreAuth', configuration);
    case 'Card':
      return gateway.invokeTransaction('PreAuth', configuration);
    case 'SavedCard': {
      const { token, scheme } = method.card;
      const card = [token, undefined, undefined, scheme] as const;
      return gateway.performTokenTransaction('PreAuth', configuration, ...card);
    }
  }
}

/** Whether a message says that the sheet was closed. Never ask this of a "Declined" result. */
const isCancel = (message?: string) => message?.includes('cancelled') ?? false;

/** The gateway's answer, good or bad; a `PaymentError` when there is none. */
export async function payAtGateway(...payment: Parameters<typeof reserve>) {
  try {
    return await reserve(...payment);
  } catch (error) {
    const message = isError(error) ? error.message : undefined;
    if (isCancel(message)) throw new PaymentError(PaymentErrorCode.UserCancelled, message);
    throw new PaymentError(PaymentErrorCode.UnknownError, message, 'at work');
  }
}

/** Why an answer is no payment; nothing when the money is reserved. */
export function getPaymentRefusal({ result, message }: GatewayResponse): PaymentError | undefined {
  if (result === 'Success') return undefined;
  // Before the text is read: "Card cancelled by issuer" is no cancel by the customer.
  if (result === 'Declined') return new PaymentError(PaymentErrorCode.Declined, message);
  // Only a call that fails proves a cancel: here the bank may have been at work.
  const { UserCancelled, TransactionError } = PaymentErrorCode;
  const code = isCancel(message) ? UserCancelled : TransactionError;
  return new PaymentError(code, message, result === 'Error' ? 'error' : 'at work');
}
