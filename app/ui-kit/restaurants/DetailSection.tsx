import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '#/ui-kit/components/texts/Text';

type Props = {
  /** Stands before the title and all below it. */
  icon?: ReactNode;
  title?: string;
  children: ReactNode;
};

/** A titled part of a restaurant's details. */
export function DetailSection({ icon, title, children }: Props) {
  return (
    <View style={styles.row}>
      {icon}
      <View style={styles.column}>
        <Text type="subtitle" accessibilityRole="header">
          {title}
        </Text>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  column: { flex: 1, gap: 4 },
});
