import { gql } from '@apollo/client';
import type { ApolloClient, TypedDocumentNode } from '@apollo/client';
import { CombinedGraphQLErrors } from '@apollo/client/errors';

import { isAppSyncError } from '#/core/graphql/links';
import { PaymentError, PaymentErrorCode } from '#/payments/PaymentError';

export const Exemption = {
  LowValue: 'LowValue',
  TransactionRiskAnalysis: 'TransactionRiskAnalysis',
} as const;

export const ThreeDsChallengePreference = {
  ChallengeRequested: 'ChallengeRequested',
  ChallengeRequestedAsMandate: 'ChallengeRequestedAsMandate',
  NoChallengeRequested: 'NoChallengeRequested',
  NoPreference: 'NoPreference',
} as const;

/** What the payments service advises for a saved card; newer values than these may come. */
export type TransactionOptimisation = {
  exemption?: string | null;
  threeDSChallengePreference?: string | null;
};

export type CreatePaymentSessionInput = {
  webOrderNumber: string;
  amount: string;
  currency: string;
  /** The gateway's, with or without 3-D Secure. */
  token: string;
  /** Of a saved card. */
  cardId?: string;
  /** Lets the service keep a new card for this device. */
  deviceId?: string;
};

export type PaymentSession = {
  paymentReference: string;
  consumerReference: string;
  paymentSessionReference: string;
  transactionOptimisation?: TransactionOptimisation | null;
};

const createPaymentSessionMutation: TypedDocumentNode<
  { createPaymentSession?: PaymentSession | null },
  { input: CreatePaymentSessionInput }
> = gql`
  mutation CreatePaymentSession($input: CreatePaymentSessionInput!) {
    createPaymentSession(input: $input) {
      paymentReference
      consumerReference
      paymentSessionReference
      transactionOptimisation {
        exemption
        threeDSChallengePreference
      }
    }
  }
`;

/** With it the payments service refuses a payment for good. */
export const PAYMENT_PREVENTED_GRAPHQL_ERROR_CODE = 402;

function isPrevented(error: unknown): boolean {
  return (
    CombinedGraphQLErrors.is(error) &&
    error.errors.some((each) => {
      const { errorInfo } = each as { errorInfo?: { errorCode?: unknown } | null };
      return isAppSyncError(each) && errorInfo?.errorCode === PAYMENT_PREVENTED_GRAPHQL_ERROR_CODE;
    })
  );
}

/** Why there is no session, and so no payment. */
export const sessionFailure = (code = PaymentErrorCode.PaymentSessionError) =>
  new PaymentError(code, 'Error creating payment session');

/** Opens a session for one payment; fails with a `PaymentError`, also beside an answer. */
export async function createPaymentSession(
  client: ApolloClient,
  input: CreatePaymentSessionInput,
): Promise<PaymentSession> {
  const request = { mutation: createPaymentSessionMutation, variables: { input } };
  const { data } = await client
    .mutate({ ...request, fetchPolicy: 'no-cache' })
    .catch((error: unknown) => {
      throw sessionFailure(
        isPrevented(error) ? PaymentErrorCode.PaymentSessionPreventError : undefined,
      );
    });
  const session = data?.createPaymentSession;
  if (!session?.paymentSessionReference) throw sessionFailure();
  return session;
}
