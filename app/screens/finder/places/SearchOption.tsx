import { StyleSheet } from 'react-native';

import { Pressable, type PressableProps } from '#/ui-kit/components/layout/Pressable';
import { spacing } from '#/ui-kit/theme/theme';

/** One row of the panel under the search box. */
export function SearchOption(props: Pick<PressableProps, 'children' | 'onPress' | 'testID'>) {
  return (
    <Pressable
      {...props}
      accessibilityRole="menuitem"
      style={styles.row}
      pressStyle={styles.pressed}
    />
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.small,
    minHeight: 44,
    paddingHorizontal: spacing.medium,
  },
  pressed: { opacity: 0.5 },
});
