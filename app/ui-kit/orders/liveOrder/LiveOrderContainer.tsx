import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { borderRadius, colors, spacing } from '#/ui-kit/theme/theme';

/** The body of a live order's card, below its `LiveOrderHeader`. */
export function LiveOrderContainer({ children }: PropsWithChildren) {
  return <View style={styles.body}>{children}</View>;
}

const styles = StyleSheet.create({
  body: {
    padding: spacing.medium,
    borderBottomLeftRadius: borderRadius.small,
    borderBottomRightRadius: borderRadius.small,
    backgroundColor: colors.white,
  },
});
