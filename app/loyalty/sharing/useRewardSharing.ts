import type { ObservableQuery } from '@apollo/client';
import { useMutation } from '@apollo/client/react';

import { useConfig } from '#/core/config/ConfigProvider';
import { mutationResultFor } from '#/core/graphql/mutationResultFor';
import {
  claimRewardMutation,
  initiateShareRewardMutation,
} from '#/loyalty/sharing/rewardSharingDocuments';
import { usePromotionClient } from '#/promotions/PromotionsClientProvider';

/** Gives rewards away and takes them. Both operations fail when the service refuses. */
export function useRewardSharing() {
  const { isRewardSharingAvailable: isAvailable } = useConfig();
  const client = usePromotionClient();
  if (!client) throw new Error('PromotionsClientProvider is missing above.');

  const [initiate] = useMutation(initiateShareRewardMutation, { client });
  const [claim, claiming] = useMutation(claimRewardMutation, {
    client,
    refetchQueries: ['GetRewards'],
    // A claim waits for the new list; if that fails to load, the member still has the reward.
    onQueryUpdated: (rewards: ObservableQuery) => rewards.refetch().catch(() => {}),
  });

  return {
    isAvailable,
    /** Has the service give the reward to whoever claims it first. */
    async initiateShareReward(promotionCode?: string | null) {
      if (!isAvailable || !promotionCode) return undefined;
      return initiate({ variables: { promotionCode } });
    },
    /** Answers with the member's new reward. */
    async claimReward(promotionCode?: string | null) {
      if (!isAvailable || !promotionCode) return undefined;
      const { data } = await claim({ variables: { promotionCode } });
      return data?.shareReward;
    },
    claimRewardLoading: claiming.loading,
    claimRewardError: mutationResultFor(client, claiming).error,
  };
}
