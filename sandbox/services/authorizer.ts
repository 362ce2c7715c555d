import { ServiceError, type GraphQLService } from '../service';
import type { World } from '../world';

const REFUSED_NUMBER = '+447700900404';
const BUSY_NUMBER = '+447700900429';
const BROKEN_NUMBER = '+447700900500';

const MAX_CODES = 3;
const MAX_TRIES = 3;
const WAIT_SECONDS = 30;

/** What the service knows of a number that has asked for codes. */
export type PhoneCheck = {
  sent: number;
  triesLeft: number;
  sessionId: string;
  isVerified: boolean;
  /** When the number was first refused for asking too often. */
  busySince?: number;
};

/** Sends codes to phones and checks them. A code is the last six digits of the number. */
export const authorizerService: GraphQLService = {
  name: 'authorizer',
  access: 'guest',
  schema: `
    type Query { isAwake: Boolean! }
    type Mutation {
      generateOTP(phoneNumber: String!, sessionId: ID!, challenge: String): GeneratedCode
      verifyOTP(otpToken: String!, phoneNumber: String!): VerifiedCode
    }
    type GeneratedCode { success: Boolean! translationKey: String message: String wait: Int }
    type VerifiedCode {
      success: Boolean! status: String retryRemaining: Int message: String translationKey: String
    }
  `,
  resolvers: {
    isAwake: () => true,
    generateOTP: ({ phoneNumber, sessionId }, { world }) => {
      const number = String(phoneNumber);
      const check = (world.phoneChecks[number] ??= {
        sent: 0,
        triesLeft: 0,
        sessionId: '',
        isVerified: false,
      });
      if (number === BROKEN_NUMBER) {
        throw new ServiceError('{"translationKey":"otp.errorSendOTP"}', 'SendFailed');
      }
      if (number === REFUSED_NUMBER) return refuse('otp.invalidPhoneNumberFormat');
      if (number === BUSY_NUMBER) {
        const waited = Date.now() - (check.busySince ??= Date.now());
        const wait = Math.ceil(WAIT_SECONDS - waited / 1000);
        if (wait > 0) return { ...refuse('otp.errorOTPTooFrequent'), wait };
      }
      if (check.sent >= MAX_CODES) return refuse('otp.errorOTPExceedLimit');

      check.sent += 1;
      check.triesLeft = MAX_TRIES;
      check.sessionId = String(sessionId);
      world.inbox.unshift({ to: number, text: `Your code is ${number.slice(-6)}.` });
      return { success: true };
    },
    verifyOTP: ({ otpToken, phoneNumber }, { world }) => {
      const number = String(phoneNumber);
      const check = world.phoneChecks[number];
      if (!check?.triesLeft) return { ...refuse('otp.errorOTPDoNotExists'), retryRemaining: 0 };
      if (otpToken === number.slice(-6)) {
        check.triesLeft = 0;
        check.isVerified = true;
        return { success: true, status: 'approved' };
      }
      check.triesLeft -= 1;
      const key = check.triesLeft ? 'otp.errorInvalidOTPRetry' : 'otp.errorInvalidOTPNoRetry';
      return { ...refuse(key), retryRemaining: check.triesLeft };
    },
  },
};

function refuse(translationKey: string) {
  return { success: false, translationKey };
}

/** Whether this session has proved that the number is the caller's. */
export function isVerified(world: World, number: string, sessionId: unknown): boolean {
  const check = world.phoneChecks[number];
  return Boolean(check?.isVerified) && check.sessionId === sessionId;
}
