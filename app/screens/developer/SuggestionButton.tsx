import { StyleSheet } from 'react-native';

import { Pressable, type PressableProps } from '#/ui-kit/components/layout/Pressable';
import { Text } from '#/ui-kit/components/texts/Text';
import { colors, spacing } from '#/ui-kit/theme/theme';

type Props = Pick<PressableProps, 'onPress' | 'testID'> & { name: string };

/** A known flag that may be the one that is being typed. */
export function SuggestionButton({ name, ...pressable }: Props) {
  return (
    <Pressable accessibilityRole="menuitem" hitSlop={4} {...pressable} style={styles.pill}>
      <Text type="medium">{name}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'flex-start',
    paddingVertical: spacing.xSmall,
    paddingHorizontal: spacing.small,
    backgroundColor: colors.lightGray,
    borderRadius: 18,
  },
});
