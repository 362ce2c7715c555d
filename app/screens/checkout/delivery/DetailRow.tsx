import { StyleSheet, View } from 'react-native';

import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Text } from '#/ui-kit/components/texts/Text';
import type { IconName } from '#/ui-kit/icons/iconNames';
import { spacing } from '#/ui-kit/theme/theme';

type Props = { icon: IconName; label: string; children: string };

/** One thing that is known of the customer. */
export function DetailRow({ icon, label, children }: Props) {
  return (
    <View style={styles.row}>
      <Icon name={icon} height={24} />
      <Text type="largeBold">{label}</Text>
      <Text type="large" numberOfLines={2} style={styles.value}>
        {children}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.small, minHeight: 32 },
  value: { flex: 1 },
});
