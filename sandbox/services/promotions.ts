import { reward, type RewardRecord } from '../data/rewards';
import { secondsIn } from '../data/dates';
import { ServiceError, type GraphQLService, type ServiceRequest } from '../service';
import { initiateShareReward, shareReward } from './rewardSharing';

/** Rewards, offers and game invites; the member is known by the token, never by the id sent. */
export const promotionsService: GraphQLService = {
  name: 'promotions',
  access: 'member',
  schema: `
    scalar Any
    enum RewardCountry { GB IE All }
    enum PromotionsChannel { ClickAndCollect Delivery All }
    enum RewardStatus { Active Locked Redeemed Expired Shared }
    enum PromotionType { Promotion Reward }
    enum InviteStatus { Pending Accepted Void }
    type Query {
      getRewards(
        externalUserId: String!, status: RewardStatus, channel: [PromotionsChannel!],
        countryCode: RewardCountry
      ): [RewardRecord!]
      getRewardsPaging(
        externalUserId: String!, status: [RewardStatus!], channel: [PromotionsChannel!],
        type: PromotionType, start: Int, end: Int, sorting: Any, sortingFieldName: Any
      ): RewardPage
      getPendingInvite(externalUserId: String!): InstantWinInvite
    }
    type Mutation {
      acceptInvite(externalUserId: String!): AcceptAnswer
      initiateShareReward(promotionCode: String!): SharedReward
      shareReward(promotionCode: String!): SharedReward
    }
    type RewardRecord {
      expiryDate: Any description: String createdDate: Int imagePath: String name: String
      productId: String cmsProductId: String rewardId: String status: RewardStatus
      promotionCode: String promotionKey: String type: PromotionType channel: PromotionsChannel
      channels: [PromotionsChannel!] featured: Boolean shared: Boolean sortOrder: Int
      displayPrice: String validations: [Validation!] lastUpdatedDate: Int
    }
    type Validation { message: String type: String value: Any }
    type RewardPage { records: [RewardRecord!] }
    type InstantWinInvite { status: InviteStatus createdAt: Any reward: RewardDisplayInfo }
    type RewardDisplayInfo {
      promotionId: String description: String imagePath: String name: String
    }
    type AcceptAnswer { status: InviteStatus promotionCode: String expiryDate: Int }
    type SharedReward {
      shared: Boolean channel: PromotionsChannel description: String promotionCode: String
    }
  `,
  resolvers: {
    getRewards: ({ status, channel }, request) =>
      rewardsOf(request).filter(
        (each) => isAsked(status, each.status) && isOnChannel(each, channel),
      ),
    getRewardsPaging: ({ status, channel, type, start, end, sorting }, request) => {
      const records = rewardsOf(request)
        .filter((each) => isAsked(status, each.status) && isAsked(type, each.type))
        .filter((each) => isOnChannel(each, channel))
        .sort((a, b) => a.lastUpdatedDate - b.lastUpdatedDate);
      if (sorting === 'desc') records.reverse();
      // Both ends count from 1 and belong to the page.
      return { records: records.slice(Number(start ?? 1) - 1, Number(end ?? records.length)) };
    },
    getPendingInvite: (_, { world, memberId = '' }) => world.invites[memberId] ?? null,
    acceptInvite: (_, request) => {
      const { world, memberId = '' } = request;
      const invite = world.invites[memberId];
      if (!invite) throw new ServiceError('No invite is open.', 'NotFound');
      delete world.invites[memberId];
      if (!invite.reward) return { status: 'Accepted', promotionCode: null, expiryDate: null };
      const { name, description, imagePath, productId } = invite.reward;
      const won = reward('R9', `RW-${world.nextWinNumber++}`, name, productId, '', {
        description,
        imagePath,
        createdDate: secondsIn(0),
        expiryDate: secondsIn(7),
      });
      rewardsOf(request).push(won);
      return { ...won, status: 'Accepted' };
    },
    initiateShareReward: ({ promotionCode }, request) =>
      initiateShareReward(promotionCode, request),
    shareReward: ({ promotionCode }, request) => shareReward(promotionCode, request),
  },
};

function rewardsOf({ world, memberId = '' }: ServiceRequest): RewardRecord[] {
  return (world.rewards[memberId] ??= []);
}

/** Whether a filter, one value or a list, lets a value pass; an absent one lets all. */
function isAsked(filter: unknown, value: string): boolean {
  if (filter == null) return true;
  return Array.isArray(filter) ? filter.includes(value) : filter === value;
}

function isOnChannel({ channels }: RewardRecord, filter: unknown): boolean {
  return channels.includes('All') || channels.some((channel) => isAsked(filter, channel));
}
