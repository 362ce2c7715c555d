import { createContext, useContext, useEffect, useEffectEvent } from 'react';
import type { PropsWithChildren } from 'react';

import { useConfig } from '#/core/config/ConfigProvider';
import { useNow } from '#/core/device/useNow';
import type { Logger } from '#/core/logging/logger';
import { useUser } from '#/core/member/UserProvider';
import { areValidRecords, validRecords } from '#/core/records/validRecords';
import { toServerTime } from '#/core/rest/serverTime';
import { DateUtils } from '#/core/time/DateUtils';
import { useActiveMenuItems } from '#/orderState/activeMenuHooks';
import { useActiveRestaurantAdapter } from '#/orderState/activeRestaurant';
import type { PromotionsData } from '#/promotions/promotionDocuments';
import {
  sortOffers,
  sortRewards,
  toPastRewardItem,
  toPromotionItem,
} from '#/promotions/promotionItems';
import { usePromotionClient } from '#/promotions/PromotionsClientProvider';
import type {
  InstantWinInvite,
  PastRewardItem,
  PromotionItem,
  PromotionType,
  RewardRecord,
} from '#/promotions/promotionTypes';
import { usePollingInterval } from '#/promotions/usePollingInterval';
import { usePromotionService } from '#/promotions/usePromotionService';
import type { PromotionService } from '#/promotions/usePromotionService';

const MINUTE = 60 * 1000;

type PromotionsContextValue = Omit<
  PromotionService,
  'promotionsData' | 'refetchPromotions' | 'inviteData' | 'pollInvite'
> & {
  activeRewards: PromotionItem[];
  /** The active rewards again, for the menu. */
  menuRewards: PromotionItem[];
  /** The latest update first. */
  pastRewards: PastRewardItem[];
  offers: PromotionItem[];
  invite: InstantWinInvite | null;
  /** The member may have promotions, but they aren't loaded yet. */
  isAwaitingPromotions: boolean;
  /** Loads the promotions again; answers with nothing when the member can't have any. */
  refresh?: () => Promise<PromotionsData | undefined>;
  /** The same, answering with the active rewards. */
  refreshRewards?: () => Promise<PromotionItem[] | undefined>;
};

/** What there is outside the provider. */
export const PROMOTIONS_CONTEXT_DEFAULT: PromotionsContextValue = {
  activeRewards: [],
  menuRewards: [],
  pastRewards: [],
  offers: [],
  invite: null,
  isAwaitingPromotions: false,
  inviteResponse: null,
  acceptInvite: async () => {},
  refetchInvite: async () => {},
  getPromotionsError: false,
  getInviteError: false,
  acceptInviteError: false,
  isLoading: false,
};

export const PromotionsContext = createContext(PROMOTIONS_CONTEXT_DEFAULT);

export const usePromotions = () => useContext(PromotionsContext);

/** The promotions of an answer that can be shown and redeemed. */
const readActive = (data: PromotionsData | undefined) =>
  validRecords(
    'active promotions',
    data?.activeRewards,
    ({ rewardId, name, expiryDate, validations }) =>
      [rewardId, name].every((text) => typeof text === 'string') &&
      (typeof expiryDate === 'number' || typeof expiryDate === 'string') &&
      Number.isFinite(DateUtils.getEndOfDayUtcMs(expiryDate)) &&
      areValidRecords(validations),
  );

const readPast = (data: PromotionsData | undefined) =>
  validRecords('past rewards', data?.pastRewards?.records, ({ lastUpdatedDate }) =>
    Number.isFinite(lastUpdatedDate),
  );

/** Offers the member's offers, rewards and game invite; none to a guest or an unverified member. */
export function PromotionsProvider({ children, logger }: PropsWithChildren<{ logger: Logger }>) {
  const config = useConfig();
  const { user } = useUser();
  const restaurant = useActiveRestaurantAdapter();
  const menuItems = useActiveMenuItems();
  // The last day of a promotion is one of the services' days.
  const today = DateUtils.getStartOfDayUtcMs(toServerTime(useNow(MINUTE)));

  const isVerified = Boolean(user?.checkEmail);
  const hasRewards = isVerified && config.isLoyaltyAvailable;

  const client = usePromotionClient();
  if (!client) throw new Error('PromotionsClientProvider is missing above.');
  const { promotionsData, refetchPromotions, inviteData, pollInvite, ...service } =
    usePromotionService(
      client,
      isVerified,
      config,
      restaurant?.countryCode?.toUpperCase() === 'IE' ? 'IE' : 'GB',
      logger,
    );
  const { pollIntervalMilliseconds, pollErrorDelayMilliseconds } = config.rewardPolling;
  usePollingInterval(pollInvite, pollIntervalMilliseconds, pollErrorDelayMilliseconds);

  function itemsOf(active: RewardRecord[], type: PromotionType, isExpiring: number) {
    const days = { isNew: config.rewardsNewDuration, isExpiring };
    return active
      .filter((record) => record.type === type)
      .map((record) => toPromotionItem(record, days, menuItems, today));
  }
  const rewardsOf = (active: RewardRecord[]) =>
    itemsOf(active, 'Reward', config.rewardsExpirationDuration).sort(sortRewards);
  const offersOf = (active: RewardRecord[]) =>
    itemsOf(active, 'Promotion', config.offersExpirationDuration).sort(sortOffers);

  async function refresh() {
    if (!hasRewards) return undefined;
    logger.logMessage('Refresh rewards');
    return (await refetchPromotions()).data;
  }
  async function refreshRewards() {
    const answer = await refresh();
    return answer && rewardsOf(readActive(answer));
  }

  const active = readActive(promotionsData);
  const past = readPast(promotionsData);
  const activeRewards = hasRewards ? rewardsOf(active) : [];
  const pastRewards = hasRewards && config.isRewardHistoryEnabled ? past : [];
  const offers = isVerified && config.isOffersAvailable ? offersOf(active) : [];

  // A minute late, as the service takes promotions back by its own clock, which may be behind.
  const hasRunOut = [...activeRewards, ...offers].some(({ expiryDate }) => expiryDate < today);
  const reload = useEffectEvent(() => void refresh().catch(() => {}));
  useEffect(() => {
    if (!hasRunOut) return;
    const timer = setTimeout(() => reload(), MINUTE);
    return () => clearTimeout(timer);
  }, [hasRunOut]);

  return (
    <PromotionsContext
      value={{
        ...service,
        activeRewards,
        menuRewards: activeRewards,
        pastRewards: pastRewards.map(toPastRewardItem),
        offers,
        invite: (hasRewards && inviteData?.activeInvite) || null,
        isAwaitingPromotions:
          isVerified && config.isLoyaltyAvailable && !promotionsData && !service.getPromotionsError,
        refresh,
        refreshRewards,
      }}
    >
      {children}
    </PromotionsContext>
  );
}
