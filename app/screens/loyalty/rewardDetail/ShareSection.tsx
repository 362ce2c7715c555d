import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import type { ShareableReward } from '#/loyalty/sharing/createRewardSharingUrl';
import { ShareReward } from '#/loyalty/sharing/ShareReward';
import { useWhenOnline } from '#/notices/useWhenOnline';
import { useAlert } from '#/providers/AlertProvider';
import { ALERT_TYPE } from '#/ui-kit/alertTypes';
import { Divider } from '#/ui-kit/components/layout/Divider';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

type Props = { item: ShareableReward };

const ShareSectionTestId = 'YourRewardScreen:Share';

/** Lets the member give the reward to a friend. */
export function ShareSection({ item }: Props) {
  const { displayAlert } = useAlert();
  const whenOnline = useWhenOnline();
  const { name, promotionCode, image, isShareable, expiryDate } = item;

  const showFailureAlert = () =>
    whenOnline(() =>
      displayAlert(ALERT_TYPE.ERROR, {
        header: localizeString('rewards.notSharedTitle'),
        message: localizeString('rewards.notSharedDescription'),
      }),
    );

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
          onError={showFailureAlert}
          testID={ShareSectionTestId}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({ section: { padding: spacing.medium, gap: spacing.small } });
