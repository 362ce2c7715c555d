import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { isAppSyncError } from '#/core/graphql/links';
import { useIsOpen } from '#/core/hooks/useIsOpen';
import { useLatest } from '#/core/hooks/useLatest';
import { RewardShareError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import { ScreenNames } from '#/core/ScreenNames';
import { hasText } from '#/core/texts/localizeString';
import { useRewardSharing } from '#/loyalty/sharing/useRewardSharing';
import { usePromotions } from '#/promotions/PromotionsProvider';

const OTHER = 'rewards.errorShareOther';

/** The service's `errorType` is the key of the texts for a refusal. */
function findErrorKey(failure: unknown): string {
  const refusal = CombinedGraphQLErrors.is(failure) ? failure.errors.at(0) : undefined;
  const errorType = refusal && isAppSyncError(refusal) ? refusal.errorType : OTHER;
  return hasText(`${errorType}Title`) ? errorType : OTHER;
}

/** Whether the claim may have succeeded: an answer was lost, or a second try was refused. */
const mayBeClaimed = (errorKey: string) => [OTHER, 'rewards.errorAlreadyShared'].includes(errorKey);

/** Claims each code once and opens what came of it. Gives the key of the texts for a failure. */
export function useRewardClaim(promotionCode?: string): string | undefined {
  const { dispatch } = useNavigation();
  const { claimReward, isAvailable } = useRewardSharing();
  const { refreshRewards } = usePromotions();
  const isOpen = useIsOpen();
  const getNewestCode = useLatest(promotionCode);
  const claimed = useRef(new Set<string>());
  const [errorKeys, setErrorKeys] = useState<Partial<Record<string, string>>>({});

  function showReward(code: string, highlightPromotionCode: string) {
    // A second link may have taken the place of the first.
    if (!isOpen() || getNewestCode() !== code) return;
    const params = { tab: 'rewards', highlightPromotionCode };
    dispatch(StackActions.popTo(ScreenNames.rewardsAndOffers, params));
  }

  /** The code of the claimed reward, which begins with the friend's code. */
  async function findClaimed(code: string) {
    const rewards = await refreshRewards?.().catch(() => undefined);
    return rewards?.find(
      ({ isShared, promotionCode }) => isShared && promotionCode?.startsWith(`${code}-`),
    )?.promotionCode;
  }

  async function claim(code: string) {
    try {
      const reward = await claimReward(code);
      if (!reward?.promotionCode) throw new Error('The claim was answered without a reward');
      showReward(code, reward.promotionCode);
    } catch (error) {
      logError(error, RewardShareError.RewardClaimError);
      const errorKey = findErrorKey(error);
      const claimedCode = mayBeClaimed(errorKey) ? await findClaimed(code) : undefined;
      if (claimedCode) showReward(code, claimedCode);
      else setErrorKeys((known) => ({ ...known, [code]: errorKey }));
    }
  }

  const claimOnce = useEffectEvent((code: string) => {
    if (claimed.current.has(code)) return;
    claimed.current.add(code);
    void claim(code);
  });
  useEffect(() => {
    if (isAvailable && promotionCode) claimOnce(promotionCode);
  }, [isAvailable, promotionCode]);

  return promotionCode ? errorKeys[promotionCode] : OTHER;
}
