import { gql, type ApolloClient, type TypedDocumentNode } from '@apollo/client';
import { useMutation } from '@apollo/client/react';

import type { Logger } from '#/core/logging/logger';

export const ERROR_CODES = { OTPGenerate: 'OTPGenerate', OTPVerify: 'OTPVerify' } as const;

export type GenerateOtpResult = {
  success: boolean;
  translationKey?: string | null;
  /** Seconds until the customer can ask for another code. */
  wait?: number | null;
};

export type VerifyOtpResult = {
  success: boolean;
  /** How many more times the customer can try the code. */
  retryRemaining?: number | null;
  translationKey?: string | null;
};

const generateOtpMutation: TypedDocumentNode<
  { generateOTP: GenerateOtpResult },
  { phoneNumber: string; sessionId: string; challenge?: string }
> = gql`
  mutation GenerateOTP($phoneNumber: String!, $sessionId: ID!, $challenge: String) {
    generateOTP(phoneNumber: $phoneNumber, sessionId: $sessionId, challenge: $challenge) {
      success
      translationKey
      message
      wait
    }
  }
`;

const verifyOtpMutation: TypedDocumentNode<
  { verifyOTP: VerifyOtpResult },
  { otpToken: string; phoneNumber: string }
> = gql`
  mutation VerifyOTP($otpToken: String!, $phoneNumber: String!) {
    verifyOTP(otpToken: $otpToken, phoneNumber: $phoneNumber) {
      success
      status
      retryRemaining
      message
      translationKey
    }
  }
`;

/** Sends codes to phones and checks them. A refusal is an answer; only a failed request throws. */
export function usePhoneVerificationService(
  client: ApolloClient,
  { reCaptchaSiteKey }: { reCaptchaSiteKey: string },
  logger?: Pick<Logger, 'logError'>,
) {
  const [generate, generation] = useMutation(generateOtpMutation, { client });
  const [verify, verification] = useMutation(verifyOtpMutation, { client });

  async function answered<Data, Answer>(
    code: string,
    request: Promise<{ data?: Data }>,
    read: (data: Data) => Answer,
  ): Promise<Answer> {
    try {
      const { data } = await request;
      if (!data) throw new Error('The answer was empty');
      return read(data);
    } catch (error) {
      logger?.logError(error, code);
      throw error;
    }
  }

  return {
    generateOTP: (phoneNumber: string, sessionId: string, challenge?: string) =>
      answered(
        ERROR_CODES.OTPGenerate,
        generate({
          variables: { phoneNumber, sessionId, challenge },
          context: { headers: { sitekey: reCaptchaSiteKey } },
        }),
        ({ generateOTP }) => generateOTP,
      ),
    isGeneratingOTP: generation.loading,
    phoneCheckError: generation.error,

    verifyOTP: (otpToken: string, phoneNumber: string) =>
      answered(
        ERROR_CODES.OTPVerify,
        verify({ variables: { otpToken, phoneNumber } }),
        ({ verifyOTP }) => verifyOTP,
      ),
    isVerifyingOTP: verification.loading,
    otpError: verification.error,
  };
}
