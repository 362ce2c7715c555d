import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Text } from '#/ui-kit/components/texts/Text';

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
  section: { marginTop: 8, gap: 8 },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  text: { flex: 1 },
});
