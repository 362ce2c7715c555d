import { gql } from '@apollo/client';
import type { TypedDocumentNode } from '@apollo/client';

import type {
  InstantWinInvite,
  InstantWinInviteStatus,
  PastRewardRecord,
  RewardCountry,
  RewardRecord,
} from '#/promotions/promotionTypes';

export type PromotionsData = {
  activeRewards?: RewardRecord[] | null;
  /** The latest update first. */
  pastRewards?: { records?: PastRewardRecord[] | null } | null;
};

type InviteData = { activeInvite?: InstantWinInvite | null };

export type AcceptInviteData = {
  acceptInvite?: {
    status: InstantWinInviteStatus;
    /** The code of the reward won; neither it nor a date comes with a game that was lost. */
    promotionCode?: string | null;
    expiryDate?: number | null;
  } | null;
};

type MemberVariables = { externalUserId: string };
type PromotionsVariables = MemberVariables & { countryCode: RewardCountry; historyLimit: number };

/** The service knows the member by the token, yet insists on the variable. */
export const memberOfToken: MemberVariables = { externalUserId: '' };

// The sharing of rewards reloads this query by its operation name.
export const getRewardsQuery: TypedDocumentNode<PromotionsData, PromotionsVariables> = gql`
  query GetRewards($externalUserId: String!, $countryCode: RewardCountry, $historyLimit: Int!) {
    activeRewards: getRewards(
      externalUserId: $externalUserId
      status: Active
      channel: [ClickAndCollect, Delivery, All]
      countryCode: $countryCode
    ) {
      expiryDate
      description
      createdDate
      imagePath
      name
      productId
      cmsProductId
      rewardId
      status
      promotionCode
      promotionKey
      type
      channel
      channels
      featured
      shared
      sortOrder
      displayPrice
      validations {
        message
        type
        value
      }
    }
    pastRewards: getRewardsPaging(
      externalUserId: $externalUserId
      status: [Redeemed, Expired, Shared]
      channel: [ClickAndCollect, All]
      type: Reward
      start: 1
      end: $historyLimit
      sorting: desc
      sortingFieldName: lastUpdatedDate
    ) {
      records {
        name
        rewardId
        status
        type
        promotionCode
        lastUpdatedDate
      }
    }
  }
`;

export const getInviteQuery: TypedDocumentNode<InviteData, MemberVariables> = gql`
  query getInvite($externalUserId: String!) {
    activeInvite: getPendingInvite(externalUserId: $externalUserId) {
      status
      createdAt
      reward {
        promotionId
        description
        imagePath
        name
      }
    }
  }
`;

export const acceptInviteMutation: TypedDocumentNode<AcceptInviteData, MemberVariables> = gql`
  mutation AcceptInvite($externalUserId: String!) {
    acceptInvite(externalUserId: $externalUserId) {
      status
      promotionCode
      expiryDate
    }
  }
`;
