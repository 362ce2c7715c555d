import { Platform, StyleSheet, View } from 'react-native';

import { Icon } from '#/ui-kit/components/drawings/Icon';
import type { IconName } from '#/ui-kit/icons/iconNames';
import { colors, spacing, type ColorName } from '#/ui-kit/theme/theme';

/** The styles of a browser's drop-down list and of the line below it. */
export const { InputDropDownWrapperWebStyles, InputDropDownWebStyles } = StyleSheet.create({
  InputDropDownWrapperWebStyles: {
    paddingBottom: spacing.xSmall,
    borderBottomWidth: 1,
    borderBottomColor: colors.primary,
  },
  InputDropDownWebStyles: {
    width: '100%',
    fontSize: 16,
    color: colors.primary,
    backgroundColor: colors.transparent,
    borderWidth: 0,
    borderRadius: 0,
  },
});

type Props = { isActive?: boolean; name?: IconName; size?: number; colorName?: ColorName };

export function InputDropDownChevron({
  isActive = false,
  name = 'expand',
  size = 20,
  colorName = 'primary',
}: Props) {
  return (
    <View style={styles.chevron}>
      <Icon name={isActive ? 'collapse' : name} size={size} colorName={colorName} />
    </View>
  );
}

const styles = StyleSheet.create({
  chevron: { position: 'absolute', right: 0, top: Platform.OS === 'web' ? 0 : 30 },
});
