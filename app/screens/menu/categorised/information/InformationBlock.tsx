import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '#/ui-kit/components/texts/Text';
import { colors, spacing } from '#/ui-kit/theme/theme';

type Props = {
  label?: string;
  /** A line below it parts it from the next one. */
  hasRule?: boolean;
  children: ReactNode;
};

/** One thing to know about where and how the order is handed over. */
export function InformationBlock({ label, hasRule = true, children }: Props) {
  return (
    <View style={[styles.block, hasRule && styles.ruled]}>
      {label ? (
        <Text type="smallSemi" accessibilityRole="header">
          {label}
        </Text>
      ) : null}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'flex-start', gap: spacing.xSmall, paddingVertical: spacing.medium },
  ruled: { borderBottomWidth: 1, borderBottomColor: colors.gray },
});
