import { NavigationContext } from '@react-navigation/native';
import { use, useState } from 'react';
import type { ComponentProps } from 'react';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useOneAtATime } from '#/core/hooks/useOneAtATime';
import { RewardShareError } from '#/core/logging/errorCodes';
import { logError, logInfo } from '#/core/logging/logger';
import { createRewardSharingUrl } from '#/loyalty/sharing/createRewardSharingUrl';
import type { ShareableReward } from '#/loyalty/sharing/createRewardSharingUrl';
import { onShare } from '#/loyalty/sharing/onShare';
import { getInvitationText } from '#/loyalty/sharing/rewardInvitation';
import { useRewardSharing } from '#/loyalty/sharing/useRewardSharing';
import { ShareButton } from '#/ui-kit/components/buttons/ShareButton';

type Props = Omit<ComponentProps<typeof ShareButton>, 'onPress'> & {
  reward: ShareableReward;
  /**
   * Called after each press that led to no share sheet, while its screen is in front. The button
   * stays busy until it is done.
   */
  onError?: (error: unknown) => void | Promise<void>;
};

export const ShareRewardButtonTestId = 'ShareRewardButton:share';

/** Sends a friend a link by which they can claim the reward. */
export function ShareReward({ reward, onError, ...button }: Props) {
  const { initiateShareReward } = useRewardSharing();
  const { trackEvent } = useEventTracker();
  // Undefined in the gallery, which has no screens.
  const screen = use(NavigationContext);
  const oneAtATime = useOneAtATime();
  const [isPreparing, setIsPreparing] = useState(false);

  /** The service has to know of the link before a friend can have it. */
  async function prepareLink() {
    const link = await createRewardSharingUrl(reward);
    logInfo('Reward sharing URL created');
    if (!(await initiateShareReward(reward.promotionCode))) {
      throw new Error('Rewards can’t be shared now');
    }
    return link;
  }

  async function sendLink(link: string) {
    const result = await onShare({
      title: getInvitationText('title', reward),
      message: `${getInvitationText('description', reward)} ${link}`,
    });
    trackEvent(events.shareReward, {
      id: reward.promotionCode,
      name: reward.name,
      activityType: result?.action,
    });
  }

  // Whoever has gone on meanwhile wants no sheet over another screen, nor an alert.
  const isStillHere = () => screen?.isFocused() ?? true;

  async function fail(error: unknown) {
    logInfo(`Error sharing reward: ${reward.name}`);
    logError(error, RewardShareError.RewardShareCreateError);
    if (isStillHere()) await onError?.(error);
  }

  async function share() {
    setIsPreparing(true);
    const link = await prepareLink().catch(fail);
    setIsPreparing(false);
    // Nobody waits for the sheet, as not every phone tells that it has closed.
    if (link && isStillHere()) sendLink(link).catch(fail);
  }

  return (
    <ShareButton
      testID={ShareRewardButtonTestId}
      {...button}
      isBusy={isPreparing}
      onPress={() => void oneAtATime(share)}
    />
  );
}
