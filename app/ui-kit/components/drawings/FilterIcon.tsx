import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Icon } from '#/ui-kit/components/drawings/Icon';
import { spaceBarPresses } from '#/ui-kit/components/layout/browserKeys';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { Text } from '#/ui-kit/components/texts/Text';
import type { IconName } from '#/ui-kit/icons/iconNames';
import { colors, type ColorName } from '#/ui-kit/theme/theme';

export type FilterIconRecord = {
  icon: IconName | (string & {});
  label: string;
  isSelected: boolean;
  isDisabled: boolean;
};

type Props = {
  icon: FilterIconRecord;
  onPress: (icon: FilterIconRecord) => void;
  size?: number;
};

function colorOf({ isDisabled, isSelected }: FilterIconRecord): ColorName {
  if (isDisabled) return 'disabled';
  return isSelected ? 'secondary' : 'oxbowBlack';
}

/** A square icon that switches a filter on or off, with its label below. */
export function FilterIcon({ icon, onPress, size = 70 }: Props) {
  const colorName = colorOf(icon);
  // The column grows with the phone's text size, so that words don't break.
  const { fontScale } = useWindowDimensions();
  return (
    <View style={[styles.column, { width: size * Math.max(1, fontScale) }]}>
      <Pressable
        accessibilityRole="checkbox"
        accessibilityLabel={icon.label}
        aria-checked={icon.isSelected}
        disabled={icon.isDisabled}
        onPress={() => onPress(icon)}
        style={[
          styles.square,
          { width: size, height: size, borderRadius: size / 4, borderColor: colors[colorName] },
        ]}
        {...spaceBarPresses}
      >
        <Icon name={icon.icon} size={size / 2} colorName={colorName} />
      </Pressable>
      {/* Hidden, as the square already has this label for screen readers. */}
      <View aria-hidden>
        <Text
          type="small"
          lineHeight={16}
          textAlign="center"
          color={icon.isDisabled ? 'disabled' : 'oxbowBlack'}
        >
          {icon.label}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  square: { alignItems: 'center', justifyContent: 'center', borderWidth: 2, marginBottom: 4 },
});
