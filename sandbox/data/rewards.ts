import { secondsIn } from './dates';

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
  /** `posItemId` of the menu product that it stands for. */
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
  /** It came from another member. */
  shared: boolean;
  /** Its owner has sent somebody a link to it. */
  isOnOffer?: boolean;
  sortOrder: number;
  displayPrice: string;
  validations: { type: string; value: string; message: string }[];
};

/** A game to play, which is won when there is a reward. */
export type GameInvite = {
  status: 'Pending' | 'Accepted' | 'Void';
  createdAt: number;
  reward: {
    promotionId: string;
    name: string;
    description: string;
    imagePath: string;
    /** `posItemId` of the menu product that is won. */
    productId: string;
  } | null;
};

/** Rewards and offers by member id. */
export function createRewards(): Record<string, RewardRecord[]> {
  return {
    M1001: [
      reward('R1', 'RW-1001', 'Free Kids Meal', '2090', 'kids-burger', {
        description: 'One small meal with a side and a drink, on us.',
        createdDate: secondsIn(-1),
      }),
      reward('R2', 'RW-1002', 'Free Fries', '1190', 'gift', {
        description: 'A regular portion with your next order.',
        expiryDate: secondsIn(0),
      }),
      reward('R3', 'RW-1003', 'Free Soft Serve', '1490', 'soft-serve', {
        description: 'A cone of vanilla at the counter.',
        channels: ['ClickAndCollect'],
      }),
      ...createOffers('OF-2'),
      reward('R0', 'RW-0900', 'Free Cola', '1290', 'cola', {
        status: 'Redeemed',
        lastUpdatedDate: secondsIn(-5),
      }),
      reward('R00', 'RW-0800', 'Free Fries', '1190', 'gift', {
        status: 'Expired',
        lastUpdatedDate: secondsIn(-40),
      }),
    ],
    M1002: createOffers('OF-3'),
    M2001: friendsRewards(),
  };
}

/** What a friend has sent links to: one can be claimed, and each of the others is refused. */
function friendsRewards(): RewardRecord[] {
  const cola = (code: string, rest: Partial<RewardRecord>) =>
    reward(code, code, 'Free Cola', '1290', 'cola', { description: 'A cold one, on us.', ...rest });
  return [
    cola('RW-2001', { isOnOffer: true }),
    cola('RW-2002', { isOnOffer: false }),
    cola('RW-2003', { isOnOffer: true, status: 'Expired', expiryDate: secondsIn(-2) }),
    cola('OF-9001', { type: 'Promotion' }),
  ];
}

/** Open game invites by member id. */
export function createInvites(): Record<string, GameInvite> {
  return { M1001: createInvite(true), M1002: createInvite(false) };
}

export function createInvite(wins: boolean): GameInvite {
  const reward = {
    promotionId: '21271',
    name: 'Free Fries',
    description: 'Play to win',
    imagePath: 'items/gift.svg',
    productId: '1190',
  };
  return { status: 'Pending', createdAt: secondsIn(0), reward: wins ? reward : null };
}

/** What every member is offered, under codes of their own. */
export function createOffers(codes: string): RewardRecord[] {
  return [
    reward('O1', `${codes}001`, 'Meal for Two', '3001', 'sharing', {
      description: 'Enough for two, or for one with plans.',
      type: 'Promotion',
      sortOrder: 1,
      displayPrice: '9.99',
      expiryDate: secondsIn(30),
      channels: ['ClickAndCollect'],
      validations: [{ type: 'minSpend', value: '15', message: 'MINIMUM_REWARD_VALUE' }],
    }),
    reward('O2', `${codes}002`, 'Midweek Wrap Meal', '3002', 'meal-wrap-herb', {
      description: 'Lemon & Herb Wrap with a side and a drink.',
      type: 'Promotion',
      sortOrder: 2,
      displayPrice: '4.99',
      expiryDate: secondsIn(12),
    }),
    reward('O3', `${codes}003`, 'Crispy Chicken Night', '3003', 'meal-chicken', {
      description: 'The whole meal for the price of a burger.',
      type: 'Promotion',
      sortOrder: 3,
      displayPrice: '5.49',
      expiryDate: secondsIn(5),
      featured: true,
    }),
    // These two stand for products that have an offer already, and cost the same at the till.
    reward('O4', `${codes}004`, 'Wrap Meal After Eight', '3002', 'meal-wrap-herb', {
      description: 'The same wrap meal, for those who eat late.',
      type: 'Promotion',
      sortOrder: 4,
      displayPrice: '4.99',
      expiryDate: secondsIn(20),
    }),
    reward('O5', `${codes}005`, 'Delivered for Two', '3001', 'sharing', {
      description: 'Enough for two, brought to your door.',
      type: 'Promotion',
      sortOrder: 5,
      displayPrice: '9.99',
      expiryDate: secondsIn(25),
      channels: ['Delivery'],
    }),
  ];
}

export function reward(
  rewardId: string,
  promotionCode: string,
  name: string,
  productId: string,
  picture: string,
  rest: Partial<RewardRecord> = {},
): RewardRecord {
  return {
    rewardId,
    promotionCode,
    promotionKey: `K-${rewardId}`,
    name,
    description: '',
    imagePath: `items/${picture}.svg`,
    productId,
    cmsProductId: null,
    type: 'Reward',
    status: 'Active',
    createdDate: secondsIn(-20),
    expiryDate: secondsIn(3),
    lastUpdatedDate: secondsIn(-20),
    channel: 'All',
    channels: ['All'],
    featured: false,
    shared: false,
    sortOrder: 0,
    displayPrice: '',
    validations: [],
    ...rest,
  };
}
