import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import type { FilterIconRecord } from '#/ui-kit/components/drawings/FilterIcon';
import { FilterIconRow } from '#/ui-kit/components/drawings/FilterIconRow';
import { DistanceSlider } from '#/ui-kit/components/inputs/DistanceSlider';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

type Props = {
  filters: FilterIconRecord[];
  toggleIcon: (filter: FilterIconRecord) => void;
  /** In miles; without them there is nothing to choose. */
  sliderDistances?: { min: number; max: number };
  currentDistance: number;
  onSliderChange: (miles: number) => void;
};

/** Narrows the restaurants by what they offer and how far they are. */
export function RestaurantFilterOptions({
  filters,
  toggleIcon,
  sliderDistances,
  currentDistance,
  onSliderChange,
}: Props) {
  return (
    <View style={styles.panel}>
      <Text type="subtitle" accessibilityRole="header" style={styles.side}>
        {localizeString('findARestaurant.filterBy')}
      </Text>
      <FilterIconRow icons={filters} onPress={toggleIcon} />
      {sliderDistances ? (
        <View style={styles.side}>
          <Text type="subtitle" accessibilityRole="header">
            {localizeString('findARestaurant.distance')}
          </Text>
          <DistanceSlider
            minimumValue={sliderDistances.min}
            maximumValue={sliderDistances.max}
            value={currentDistance}
            onSlidingComplete={onSliderChange}
          />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { gap: spacing.medium, paddingVertical: spacing.medium },
  side: { gap: spacing.medium, paddingHorizontal: spacing.medium },
});
