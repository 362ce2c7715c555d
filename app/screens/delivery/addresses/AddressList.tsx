import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { toUpperCase } from '#/core/texts/changeCase';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

type Props = { title: string; children: ReactNode; testID: string; listTestID: string };

/** Addresses to choose from, under their title. */
export function AddressList({ title, children, testID, listTestID }: Props) {
  return (
    <View style={styles.container} testID={testID}>
      <Text type="subtitleLarge" accessibilityRole="header">
        {toUpperCase(title)}
      </Text>
      <View style={styles.list} testID={listTestID}>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { gap: spacing.small, marginTop: spacing.large },
  list: { gap: spacing.xSmall },
});
