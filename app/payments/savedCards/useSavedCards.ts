import { useQuery } from '@apollo/client/react';

import { useNow } from '#/core/device/useNow';
import { useQueryAgain } from '#/core/graphql/useQueryAgain';
import { PaymentServiceError } from '#/core/logging/errorCodes';
import { logError, logger } from '#/core/logging/logger';
import { useQueryErrorLog } from '#/core/logging/useQueryErrorLog';
import { useUser } from '#/core/member/UserProvider';
import { deviceInfo } from '#/core/platform/device/deviceInfo';
import { toServerTime } from '#/core/rest/serverTime';
import { validRecords } from '#/core/records/validRecords';
import { usePaymentClient } from '#/payments/PaymentClientProvider';
import type { PaymentMethod } from '#/payments/paymentTypes';
import {
  deleteSavedCardMutation,
  getSavedCardsQuery,
} from '#/payments/savedCards/savedCardDocuments';
import { mapSavedCard } from '#/payments/savedCards/savedCards';
import {
  getPaymentTypeForEventTracking,
  savedCardsRollout,
} from '#/payments/savedCards/savedCardsRollout';
import { useFeatureRollout } from '#/payments/savedCards/useFeatureRollout';

const HOUR = 60 * 60 * 1000;

/** The cards that the member has paid with on this device; all users of the hook share one list. */
export function useSavedCards() {
  const { isEnabled } = useFeatureRollout(savedCardsRollout);
  const { user } = useUser();
  const client = usePaymentClient();
  const now = toServerTime(useNow(HOUR));
  const isAsked = isEnabled && user?.checkEmail === true;

  const deviceId = deviceInfo.uniqueId();
  const query = useQuery(getSavedCardsQuery, {
    client,
    variables: { deviceId },
    skip: !isAsked,
    fetchPolicy: 'cache-and-network',
    // A repeat ends with a look at the cache, which would otherwise ask once more.
    nextFetchPolicy: 'cache-first',
  });
  useQueryAgain(query, isAsked);
  const { data, error, loading } = query;
  // A skipped query keeps its last answer and error.
  const listError = (isAsked && error) || null;
  useQueryErrorLog(listError, PaymentServiceError.GetSavedCardsFailure, logger);
  const answered = isAsked && !listError ? data?.getSavedCards : undefined;
  const cards = validRecords('saved cards', answered, ({ id, cardToken, cardLastFour }) =>
    [id, cardToken, cardLastFour].every((text) => typeof text === 'string'),
  );

  async function updateSavedCards(): Promise<void> {
    if (!isAsked) return;
    const question = { query: getSavedCardsQuery, variables: { deviceId } };
    await client.query({ ...question, fetchPolicy: 'network-only' }).catch(logError);
  }

  /** Shows at once, and is undone when the service refuses it. */
  async function deleteSavedCard(id: string): Promise<void> {
    if (!id) return;
    try {
      await client.mutate({
        mutation: deleteSavedCardMutation,
        variables: { input: { deviceId, id } },
        optimisticResponse: { deleteSavedCard: id },
        // Removes the card's own record, which takes it off every list. Writing a shorter list
        // instead would undo what happens to other cards meanwhile.
        update: (cache, { data: answer }) =>
          void cache.modify({
            id: cache.identify({ __typename: 'SavedCard', id: answer?.deleteSavedCard }),
            fields: (_, { DELETE }) => DELETE,
          }),
      });
    } catch (failure) {
      logError(failure, PaymentServiceError.DeleteSavedCardFailure);
    }
  }

  return {
    isEnabled,
    savedCardsLoading: isAsked && loading,
    savedCardsResults: cards.map((card) => mapSavedCard(card, now)),
    savedCardsError: listError,
    /** Its failure shows in `savedCardsError`. */
    refreshSavedCards: () =>
      void (isAsked && client.refetchQueries({ include: [getSavedCardsQuery] })),
    /** Notices cards that were deleted elsewhere; a failure leaves the list as it is. */
    updateSavedCards,
    deleteSavedCard,
    getPaymentTypeForEventTracking: (paymentMethod: PaymentMethod) =>
      getPaymentTypeForEventTracking({ paymentMethod, isSavedCardsEnabled: isEnabled }),
  };
}
