import type { ApolloClient, ErrorLike } from '@apollo/client';
import { useMutation, useQuery } from '@apollo/client/react';
import { useCallback, useEffect } from 'react';

import { repeatContext } from '#/core/graphql/links';
import { mutationResultFor } from '#/core/graphql/mutationResultFor';
import { useQueryAgain } from '#/core/graphql/useQueryAgain';
import type { Logger } from '#/core/logging/logger';
import { DateUtils } from '#/core/time/DateUtils';
import {
  acceptInviteMutation,
  getInviteQuery,
  getRewardsQuery,
  memberOfToken,
} from '#/promotions/promotionDocuments';
import type { AcceptInviteData } from '#/promotions/promotionDocuments';
import type { RewardCountry } from '#/promotions/promotionTypes';

type Settings = { isLoyaltyAvailable: boolean; rewardHistoryDisplayCount: number };

export type PromotionService = ReturnType<typeof usePromotionService>;

/** The member's promotions and game invite as the service gives them; nothing without a member. */
export function usePromotionService(
  client: ApolloClient,
  isVerified: boolean,
  { isLoyaltyAvailable, rewardHistoryDisplayCount }: Settings,
  countryCode: RewardCountry,
  logger: Logger,
) {
  const isActive = isLoyaltyAvailable && isVerified;
  // Reloads go on behind the screen: none of them may look like the first load.
  const options = {
    client,
    skip: !isActive,
    notifyOnNetworkStatusChange: false,
    // Otherwise a reload after a claim could share the answer to a request from before it.
    context: { queryDeduplication: false },
  };
  const promotions = useQuery(getRewardsQuery, {
    ...options,
    variables: { ...memberOfToken, countryCode, historyLimit: rewardHistoryDisplayCount },
  });
  useQueryAgain(promotions, isActive);
  const invite = useQuery(getInviteQuery, { ...options, variables: memberOfToken });
  const [accept, accepting] = useMutation(acceptInviteMutation, {
    client,
    // Takes the invite away at once: the game has been played.
    update(cache, { data }) {
      if (data?.acceptInvite?.status !== 'Accepted') return;
      const activeInvite = null;
      cache.writeQuery({ query: getInviteQuery, variables: memberOfToken, data: { activeInvite } });
    },
  });
  const accepted = mutationResultFor(client, accepting);

  useErrorLog('Get Rewards Error', isVerified && promotions.error, logger);
  useErrorLog('Get Invite Error', isVerified && invite.error, logger);
  useErrorLog('Accept Invite Mutation Error', isVerified && accepted.error, logger);

  const { reset: forgetAccept } = accepting;
  useEffect(() => {
    if (isVerified && accepted.error) forgetAccept();
  }, [accepted.error, forgetAccept, isVerified]);

  /** Fails when the service does. */
  async function refetchInvite(): Promise<void> {
    if (!isActive) return;
    logger.logMessage('Refresh invite');
    await invite.refetch();
  }

  /** Looks for a new invite in one try, as the next look is soon. Fails when the service does. */
  const pollInvite = useCallback(async () => {
    if (!isActive) return;
    await client.query({
      query: getInviteQuery,
      variables: memberOfToken,
      fetchPolicy: 'network-only',
      context: repeatContext,
    });
    // `useCallback` on purpose: the timer that polls starts from zero with every new function.
  }, [client, isActive]);

  return {
    // A skipped query keeps its last answer and error.
    promotionsData: isActive ? promotions.data : undefined,
    refetchPromotions: promotions.refetch,
    getPromotionsError: isActive && Boolean(promotions.error),
    inviteData: isActive ? invite.data : undefined,
    refetchInvite,
    pollInvite,
    inviteResponse: accepted.data ? withEndOfDay(accepted.data) : null,
    getInviteError: isActive && Boolean(invite.error),
    acceptInvite: (): Promise<unknown> => accept({ variables: memberOfToken }),
    acceptInviteError: Boolean(accepted.error),
    isLoading: promotions.loading || invite.loading || accepting.loading,
  };
}

function useErrorLog(message: string, error: ErrorLike | false | undefined, logger: Logger) {
  useEffect(() => {
    if (!error) return;
    logger.logMessage(message);
    // Logged with the message, as a refusal by the service has no stack.
    logger.logError(error, message);
  }, [error, logger, message]);
}

/** The reward won is good until the end of its last day, here in milliseconds as in the lists. */
function withEndOfDay({ acceptInvite, ...answer }: AcceptInviteData): AcceptInviteData {
  if (!acceptInvite?.expiryDate) return { ...answer, acceptInvite };
  const expiryDate = DateUtils.getEndOfDayUtcMs(acceptInvite.expiryDate);
  return { ...answer, acceptInvite: { ...acceptInvite, expiryDate } };
}
