import { StyleSheet, View } from 'react-native';

import { Text } from '#/ui-kit/components/texts/Text';
import { colors, spacing, type ColorName } from '#/ui-kit/theme/theme';

type Props = { children: string; color: ColorName; textColor?: ColorName };

export const testIds = {
  container: 'MenuItemBadge:Container',
  text: 'MenuItemBadge:Text',
} as const;

/** What is special about a product, in a word or two. */
export function MenuItemBadge({ children, color, textColor = 'white' }: Props) {
  return (
    <View style={[styles.badge, { backgroundColor: colors[color] }]} testID={testIds.container}>
      <Text type="smallSemi" color={textColor} textTransform="uppercase" testID={testIds.text}>
        {children}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    alignSelf: 'flex-start',
    justifyContent: 'center',
    minHeight: 22,
    paddingHorizontal: spacing.xSmall,
    borderRadius: 2,
  },
});
