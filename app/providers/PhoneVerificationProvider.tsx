import { createContext, useContext, useState } from 'react';
import type { PropsWithChildren } from 'react';

import { useConfig } from '#/core/config/ConfigProvider';
import { AuthTokenType } from '#/core/graphql/authTokens';
import { useGraphQLClientInstance } from '#/core/graphql/graphQLClients';
import { logger } from '#/core/logging/logger';
import {
  usePhoneVerificationService,
  type GenerateOtpResult,
} from '#/core/member/phone/usePhoneVerificationService';
import { useUser } from '#/core/member/UserProvider';

type PhoneVerification = ReturnType<typeof usePhoneVerificationService> & {
  /** The phone number to which the last code was sent. */
  phoneNumber?: string;
  /** Sends another code to that number; returns undefined if there is none. */
  regenerateOTP: (challenge?: string) => Promise<GenerateOtpResult> | undefined;
};

/** Empty outside the provider; in the running app everything is inside. */
export const PhoneVerificationContext = createContext({} as PhoneVerification);

export const usePhoneVerification = () => useContext(PhoneVerificationContext);

type LastRequest = { phoneNumber: string; sessionId: string; memberId?: string };

/** Verifies phone numbers, and remembers the number that is being verified. */
export function PhoneVerificationProvider({ children }: PropsWithChildren) {
  const { userAuthorizerEndpoint, recaptchaSiteKey } = useConfig();
  const { user } = useUser();
  const isConfirmed = user?.checkEmail === true;
  const client = useGraphQLClientInstance(
    userAuthorizerEndpoint,
    isConfirmed,
    undefined,
    isConfirmed ? AuthTokenType.User : AuthTokenType.Guest,
  );
  const service = usePhoneVerificationService(
    client,
    { reCaptchaSiteKey: recaptchaSiteKey },
    logger,
  );

  const memberId = user?.externaluserid;
  const [request, setRequest] = useState<LastRequest>();
  // A number that another member has entered must not be used.
  const last = request?.memberId === memberId ? request : undefined;

  const value: PhoneVerification = {
    ...service,
    phoneNumber: last?.phoneNumber,
    generateOTP(phoneNumber, sessionId, challenge) {
      setRequest({ phoneNumber, sessionId, memberId });
      return service.generateOTP(phoneNumber, sessionId, challenge);
    },
    regenerateOTP: (challenge) =>
      last && service.generateOTP(last.phoneNumber, last.sessionId, challenge),
  };
  return <PhoneVerificationContext value={value}>{children}</PhoneVerificationContext>;
}
