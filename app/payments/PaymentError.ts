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
 * What a payment without success may have done to the customer's money:
 * - "none": nothing; the order stays unpaid.
 * - "unlikely": the gateway says no, but has been wrong before. Ask for the order's status before
 *   another one is made.
 * - "possible": nobody knows. Wait for the order's status as after a payment.
 */
export type Reservation = 'none' | 'unlikely' | 'possible';

/** A payment that gave no success. The gateway's text may name the card, so it is cleaned here. */
export class PaymentError extends Error {
  override readonly name = 'PaymentError';
  readonly displayCode: string;

  constructor(
    readonly code: PaymentErrorCode,
    message?: string | null,
    readonly reservation: Reservation = 'none',
  ) {
    super(`${code}: ${redactPrivateDetails(message || 'Payment error')}`);
    this.displayCode = `PAY-${code}`;
  }
}
