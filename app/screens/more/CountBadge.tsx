import { StyleSheet, View } from 'react-native';

import { Text } from '#/ui-kit/components/texts/Text';
import { colors } from '#/ui-kit/theme/theme';

/** How much is new behind a row. */
export function CountBadge({ count }: { count: number }) {
  return (
    <View style={styles.badge}>
      <Text type="small" color="white">
        {count}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 24,
    minHeight: 24,
    paddingHorizontal: 6,
    borderRadius: 12,
    backgroundColor: colors.secondary,
  },
});
