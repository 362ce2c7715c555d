import { localizeString } from '#/core/texts/localizeString';
import { ArcadeBucketFaded } from '#/screens/loyalty/ArcadeBucketFaded';
import { ScreenBackground } from '#/screens/loyalty/ScreenBackground';
import { ShareError } from '#/screens/loyalty/sharing/ShareError';
import { useRewardClaim } from '#/screens/loyalty/sharing/useRewardClaim';
import { AutoMultiStepProgressBar } from '#/ui-kit/components/progress/AutoMultiStepProgressBar';
import { Text } from '#/ui-kit/components/texts/Text';

type Props = {
  /** The code of the friend's reward, unless the link has lost it. */
  promotionCode?: string;
};

export const testIds = { loading: 'View:RewardShareLoading' } as const;

/** Claims a friend's reward, which then opens in the list, and tells why when that fails. */
export function RewardClaim({ promotionCode }: Props) {
  const errorKey = useRewardClaim(promotionCode);
  if (errorKey) return <ShareError errorKey={errorKey} />;
  return (
    <ScreenBackground testID={testIds.loading}>
      <ArcadeBucketFaded />
      <Text type="firaBold30" color="white" textAlign="center" accessibilityRole="header">
        {localizeString('rewardShare.claimingHeader', {}, 'uppercase')}
      </Text>
      <Text type="medium" color="white" textAlign="center">
        {localizeString('rewardShare.claimingLoading')}
      </Text>
      <AutoMultiStepProgressBar numberOfSteps={5} changeFrequency={800} />
    </ScreenBackground>
  );
}
