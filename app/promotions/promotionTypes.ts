export type PromotionType = 'Promotion' | 'Reward';
export type PromotionsChannel = 'ClickAndCollect' | 'Delivery' | 'All';
export type RewardCountry = 'GB' | 'IE' | 'All';
export type RewardStatus = 'Active' | 'Locked' | 'Redeemed' | 'Expired' | 'Shared';
export type InstantWinInviteStatus = 'Pending' | 'Accepted' | 'Void';

/** "minSpend": the basket must reach `value`, or `message` is reported. */
type PromotionValidation = { message: string; type: string; value: string | number };

/** An offer or reward as the promotions service gives it; dates are in seconds. */
export type RewardRecord = {
  expiryDate: number | string;
  description?: string;
  createdDate: number;
  imagePath?: string;
  name: string;
  /** `posItemId` of the product that it grants. */
  productId?: string | null;
  cmsProductId?: string | null;
  rewardId: string;
  status: RewardStatus;
  promotionCode?: string;
  promotionKey?: string | null;
  type: PromotionType;
  channel?: PromotionsChannel;
  channels?: PromotionsChannel[] | null;
  featured?: boolean;
  shared?: boolean | null;
  sortOrder?: number;
  /** Empty or absent means free. */
  displayPrice?: string | null;
  validations?: PromotionValidation[] | null;
};

export type PastRewardRecord = Pick<
  RewardRecord,
  'name' | 'rewardId' | 'status' | 'type' | 'promotionCode'
> & { lastUpdatedDate: number };

/** A game to play. It is won when there is a reward: the service has decided that already. */
export type InstantWinInvite = {
  status: InstantWinInviteStatus;
  createdAt: number | string;
  reward: {
    promotionId: string;
    description?: string;
    imagePath?: string;
    name: string;
  } | null;
};

/** An offer or reward as it is shown and redeemed. */
export type PromotionItem = {
  id: string;
  image?: string;
  posItemId?: string | null;
  isReward: boolean;
  isOffer: boolean;
  isFree: boolean;
  name: string;
  isNew: boolean;
  isExpiring: boolean;
  expirationText: string;
  /** Milliseconds: the end of its last day. */
  expiryDate: number;
  /** Seconds, as received. */
  createdDate: number;
  detail: RewardRecord;
  rewardId: string;
  promotionCode?: string;
  channels: PromotionsChannel[];
  validations?: PromotionValidation[] | null;
  featured?: boolean;
  isShareable: boolean;
  isShared?: boolean | null;
  isInMenu: boolean;
  sortOrder?: number;
  description?: string;
  promotionKey: string;
};

export type PastRewardItem = {
  id: string;
  name: string;
  dateText: string;
  status: RewardStatus;
  promotionCode?: string;
  lastUpdatedDate: number;
};
