import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { getInvitationText } from '#/loyalty/sharing/rewardInvitation';
import { BranchUrlGenerator } from '#/navigation/deepLinks/BranchUrlGenerator';
import { getDeepLinkPath, REWARD_SHARE_BRANCH_FEATURE } from '#/navigation/deepLinks/deepLinkPaths';

/** A reward that a member may give to somebody else. */
export type ShareableReward = {
  name: string;
  promotionCode?: string | null;
  /** Address of its picture, for the preview of the link. */
  image?: string;
  isReward: boolean;
  isShareable: boolean;
  /** In milliseconds: the end of its last day in UTC. */
  expiryDate?: number | null;
};

/** The link by which a friend can claim a reward. Whoever has it can. */
export async function createRewardSharingUrl(reward?: ShareableReward): Promise<string> {
  const { isReward, name, promotionCode, image } = reward ?? {};
  if (!reward || !isReward || !name || !promotionCode || !image) {
    throw new Error('No reward to share');
  }
  if (!reward.isShareable) throw new Error('Reward cannot be shared');

  const link = new BranchUrlGenerator(getDeepLinkPath(ScreenNames.rewardShareReceived) ?? '');
  link.feature = REWARD_SHARE_BRANCH_FEATURE;
  link.image = image;
  link.desktopUrl = localizeString('rewardShare.fallbackUrl');
  link.customMetadata = { promotionCode, productName: name };
  link.title = getInvitationText('linkTitle', reward);
  link.description = getInvitationText('linkDescription', reward);
  return link.generateUrl();
}
