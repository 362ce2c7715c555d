import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

type Props = {
  /** Shows to the left of the title and the content. */
  icon?: ReactNode;
  title?: string;
  children: ReactNode;
};

/** A section of a restaurant's details with a title. */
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
  row: { flexDirection: 'row', gap: spacing.xSmall },
  column: { flex: 1, gap: 4 },
});
