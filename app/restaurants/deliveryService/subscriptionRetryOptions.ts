import type { RetryLink } from '@apollo/client/link/retry';
import { OperationTypeNode } from 'graphql';

import { VEXADeliveryError } from '#/core/logging/errorCodes';
import { describeError } from '#/core/logging/errorMessage';
import { logError, logInfo } from '#/core/logging/logger';

/** Short, as a customer may be watching the order. */
const LONGEST_WAIT = 10_000;

export function reportLostSubscription(webOrderNumber: string, error: unknown) {
  logInfo(`Error subscribing to VEXA Delivery live order details for order '${webOrderNumber}'`);
  logError(error, VEXADeliveryError.LiveOrderSubscribeFail);
}

/** Renews lost subscriptions for as long as they are wanted. Queries and mutations fail at once. */
export const subscriptionRetryOptions: RetryLink.Options = {
  attempts(_count, operation, error) {
    if (operation.operationType !== OperationTypeNode.SUBSCRIPTION) return false;
    // Reported once, as a time without reception brings the same failure many times.
    const { message } = describeError(error);
    if (operation.getContext().reported !== message) {
      operation.setContext({ reported: message });
      reportLostSubscription(operation.variables.id, error);
    }
    return true;
  },
  delay: { max: LONGEST_WAIT },
};
