import { redactPrivateDetails } from '#/core/logging/redactPrivateDetails';

export enum PaymentErrorCode {
  UnknownPaymentMethod = 1000,
  /** The customer closed the gateway's sheet. `CardGateway` promises that no bank was at work. */
  UserCancelled = 2002,
  Declined = 2003,
  TransactionError = 2004,
  UnknownError = 2005,
  PaymentSessionError = 2006,
  PaymentSessionPreventError = 2007,
}

/**
 * What the gateway has said of a payment without success:
 * - "no": no money can move any more.
 * - "error": it has failed, but gateways err. The order's status may know better.
 * - "at work": nothing. The bank may still pay.
 */
export type GatewayWord = 'no' | 'error' | 'at work';

/** A payment that gave no success. The gateway's text may name the card, so it is cleaned here. */
export class PaymentError extends Error {
  override readonly name = 'PaymentError';
  readonly displayCode: string;

  constructor(
    readonly code: PaymentErrorCode,
    message?: string | null,
    readonly gateway: GatewayWord = 'no',
  ) {
    super(`${code}: ${redactPrivateDetails(message || 'Payment error')}`);
    this.displayCode = `PAY-${code}`;
  }
}
