import { ScrollView, StyleSheet, View } from 'react-native';

import { FilterIcon, type FilterIconRecord } from '#/ui-kit/components/drawings/FilterIcon';
import { spacing } from '#/ui-kit/theme/theme';

type Props = {
  icons?: readonly FilterIconRecord[];
  onPress: (icon: FilterIconRecord) => void;
  size?: number;
};

/** A row of filters that scrolls sideways. */
export function FilterIconRow({ icons = [], onPress, size = 70 }: Props) {
  return (
    <View>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.row}
      >
        {icons.map((icon) => (
          <FilterIcon key={icon.icon + icon.label} icon={icon} onPress={onPress} size={size} />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: spacing.medium, paddingLeft: spacing.medium, paddingRight: spacing.medium },
});
