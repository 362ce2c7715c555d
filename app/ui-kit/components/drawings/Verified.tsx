import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Text } from '#/ui-kit/components/texts/Text';

export const testIds = {
  verifiedText: 'Text:Verified',
} as const;

/** The mark beside a verified phone number. */
export function Verified() {
  return (
    <View style={styles.row}>
      <Icon name="checkedRadioButtonOutlined" size={16} colorName="green" />
      <Text type="small" fontWeight="bold" color="green" testID={testIds.verifiedText}>
        {localizeString('forms.verified')}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
