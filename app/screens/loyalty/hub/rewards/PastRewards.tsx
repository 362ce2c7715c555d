import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import type { PastRewardItem } from '#/promotions/promotionTypes';
import { HubSection } from '#/screens/loyalty/hub/HubSection';
import { Divider } from '#/ui-kit/components/layout/Divider';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

/** What became of earlier rewards. */
export function PastRewards({ pastRewards }: { pastRewards: PastRewardItem[] }) {
  if (pastRewards.length === 0) return null;
  return (
    <HubSection title={localizeString('pastRewards.header')}>
      <View style={styles.list}>
        {pastRewards.map(({ id, name, status, dateText }) => (
          <View key={id}>
            <View style={styles.reward}>
              <Text type="largeSemi">{name}</Text>
              <Text type="medium" color="inactiveGray">{`${status} ${dateText}`}</Text>
            </View>
            <Divider />
          </View>
        ))}
      </View>
    </HubSection>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: 19 },
  reward: { paddingVertical: spacing.small },
});
