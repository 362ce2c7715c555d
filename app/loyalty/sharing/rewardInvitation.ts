import { localizeString } from '#/core/texts/localizeString';
import { DateUtils } from '#/core/time/DateUtils';

const keys = {
  linkTitle: 'rewardShare.linkTitle',
  linkDescription: 'rewardShare.linkDescription',
  title: 'rewardShare.title',
  description: 'rewardShare.description',
} as const;

const keysWithExpiryDate: Record<keyof typeof keys, string> = {
  linkTitle: 'rewardShare.linkTitleWithExpiryDate',
  linkDescription: 'rewardShare.linkDescriptionWithExpiryDate',
  title: 'rewardShare.titleWithExpiryDate',
  description: 'rewardShare.descriptionWithExpiryDate',
};

type Gift = { name: string; expiryDate?: number | null };

/** A text of the invitation to claim a reward, which names its last day where that is known. */
export function getInvitationText(text: keyof typeof keys, { name: rewardName, expiryDate }: Gift) {
  if (!expiryDate) return localizeString(keys[text], { rewardName });
  return localizeString(keysWithExpiryDate[text], {
    rewardName,
    expiryDate: DateUtils.getEndOfDayUtcFormat(expiryDate, 'DD/MM/YYYY'),
  });
}
