import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

/** Where else to ask for a delivery. */
export function AggregatorDeliveryUnavailableMessage() {
  return (
    <View style={styles.section}>
      <Text type="title" accessibilityRole="header">
        {localizeString('serviceTypeSelect.aboutDeliveryTitle')}
      </Text>
      <View style={styles.row}>
        <Icon name="information" size={19} />
        <Text type="medium" style={styles.text}>
          {localizeString('serviceTypeSelect.aboutDeliveryDesc')}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginTop: spacing.xSmall, gap: spacing.xSmall },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.xSmall },
  text: { flex: 1 },
});
