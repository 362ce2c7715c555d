export type RewardStatus = 'Active' | 'Locked' | 'Redeemed' | 'Expired' | 'Shared';

export type RewardChannel = 'ClickAndCollect' | 'Delivery' | 'All';

/** A reward or offer of one member; times in seconds. */
export type RewardRecord = {
  rewardId: string;
  promotionCode: string;
  promotionKey: string;
  name: string;
  description: string;
  imagePath: string;
  /** POS item id of the menu product that it stands for. */
  productId: string;
  cmsProductId: string | null;
  type: 'Promotion' | 'Reward';
  status: RewardStatus;
  createdDate: number;
  expiryDate: number;
  lastUpdatedDate: number;
  channel: RewardChannel;
  channels: RewardChannel[];
  featured: boolean;
  shared: boolean;
  sortOrder: number;
  displayPrice: string;
  validations: { type: string; value: string; message: string }[];
};

export type GameInvite = {
  status: 'Pending' | 'Accepted' | 'Void';
  createdAt: number;
  reward: { promotionId: string; name: string; description: string; imagePath: string };
};

/** Rewards and offers by member id. */
export function createRewards(): Record<string, RewardRecord[]> {
  return {};
}

/** Open game invites by member id. */
export function createInvites(): Record<string, GameInvite> {
  return {};
}
