import { gql } from '@apollo/client';
import type { TypedDocumentNode } from '@apollo/client';

import type { PromotionsChannel } from '#/promotions/promotionTypes';

type RewardVariables = { promotionCode: string };

type SharedReward = {
  shared?: boolean | null;
  channel?: PromotionsChannel | null;
  description?: string | null;
  /** Of the receiver's reward, which isn't the giver's code. */
  promotionCode?: string | null;
};

type InitiateShareRewardData = {
  initiateShareReward?: Pick<SharedReward, 'shared'> | null;
};

/** Lets somebody else claim the reward, which the service refuses otherwise. */
export const initiateShareRewardMutation: TypedDocumentNode<
  InitiateShareRewardData,
  RewardVariables
> = gql`
  mutation InitiateShareReward($promotionCode: String!) {
    initiateShareReward(promotionCode: $promotionCode) {
      shared
    }
  }
`;

export const claimRewardMutation: TypedDocumentNode<
  { shareReward?: SharedReward | null },
  RewardVariables
> = gql`
  mutation ClaimReward($promotionCode: String!) {
    shareReward(promotionCode: $promotionCode) {
      channel
      description
      shared
      promotionCode
    }
  }
`;
