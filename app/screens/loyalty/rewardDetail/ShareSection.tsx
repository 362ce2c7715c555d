import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { store } from '#/core/globalStore/store';
import { userSlice } from '#/core/member/userSlice';
import { localizeString } from '#/core/texts/localizeString';
import { delay } from '#/core/time/delay';
import { withTimeLimit } from '#/core/time/withTimeLimit';
import type { ShareableReward } from '#/loyalty/sharing/createRewardSharingUrl';
import { ShareReward } from '#/loyalty/sharing/ShareReward';
import { useGoBack } from '#/navigation/actions/useGoBack';
import { useWhenOnline } from '#/notices/useWhenOnline';
import { usePromotions } from '#/promotions/PromotionsProvider';
import { useAlert } from '#/providers/AlertProvider';
import { ALERT_TYPE } from '#/ui-kit/alertTypes';
import { Divider } from '#/ui-kit/components/layout/Divider';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

type Props = { item: ShareableReward };

const ShareSectionTestId = 'YourRewardScreen:Share';

/** In ms. The app notes a little after a refusal that the session has ended. */
const SESSION_CHECK_TIME = 500;

/** How long the member waits for the newest rewards once the service has refused to share one. */
const REWARDS_TIME = 10_000;

/** Lets the member give the reward to a friend. */
export function ShareSection({ item }: Props) {
  const { isFocused } = useNavigation();
  const goBack = useGoBack();
  const { displayAlert } = useAlert();
  const { refreshRewards } = usePromotions();
  const whenOnline = useWhenOnline();
  const { name, promotionCode, image, isShareable, expiryDate } = item;

  const tell = (header: string, message: string) =>
    displayAlert(ALERT_TYPE.ERROR, {
      header: localizeString(header),
      message: localizeString(message),
    });

  /** Whether the member has no such reward any more; unknown without an answer. */
  async function isGone() {
    const rewards = await withTimeLimit(Promise.resolve(refreshRewards?.()), REWARDS_TIME);
    return rewards?.every((reward) => reward.promotionCode !== promotionCode);
  }

  async function explain(error: unknown) {
    await delay(SESSION_CHECK_TIME);
    // The alert that tells it waits until the code for the counter is out of sight.
    if (userSlice.getIsSessionOver(store.getState())) return goBack();
    if (CombinedGraphQLErrors.is(error) && (await isGone().catch(() => false))) {
      tell('rewards.errorNotActiveTitle', 'rewards.goneDescription');
    } else if (isFocused()) {
      whenOnline(() => tell('rewards.notSharedTitle', 'rewards.notSharedDescription'));
    }
  }

  return (
    <>
      <Divider />
      <View style={styles.section}>
        <Text type="subtitle" accessibilityRole="header">
          {localizeString('yourReward.shareRewardTitle')}
        </Text>
        <ShareReward
          reward={{ name, promotionCode, image, isShareable, isReward: true, expiryDate }}
          type="tertiary"
          text={localizeString('yourReward.shareRewardButtonText')}
          onError={explain}
          testID={ShareSectionTestId}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({ section: { padding: spacing.medium, gap: spacing.small } });
