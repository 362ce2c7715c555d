import type { RetryLink } from '@apollo/client/link/retry';
import { OperationTypeNode } from 'graphql';

import { VEXADeliveryError } from '#/core/logging/errorCodes';
import { describeError } from '#/core/logging/errorMessage';
import { logError, logInfo } from '#/core/logging/logger';

/** Somebody watches the order all the while. */
const LONGEST_WAIT = 10_000;

export function reportLostSubscription(webOrderNumber: string, error: unknown) {
  logInfo(`Error subscribing to VEXA Delivery live order details for order '${webOrderNumber}'`);
  logError(error, VEXADeliveryError.LiveOrderSubscribeFail);
}

/**
 * Takes up subscriptions again for as long as anybody wants them. Whoever asks something is told of
 * a failure at once.
 */
export const keepSubscriptions: RetryLink.Options = {
  attempts(_count, operation, error) {
    if (operation.operationType !== OperationTypeNode.SUBSCRIPTION) return false;
    // A long way without reception fails the same way many times.
    const { message } = describeError(error);
    if (operation.getContext().reported !== message) {
      operation.setContext({ reported: message });
      reportLostSubscription(operation.variables.id, error);
    }
    return true;
  },
  delay: { max: LONGEST_WAIT },
};
