import { StyleSheet, View } from 'react-native';

import { useDisplayPrice } from '#/core/market/useDisplayPrice';
import { localizePriceText } from '#/core/texts/localizePriceText';
import type { MenuLevel } from '#/menu/product/BasketItemConfig';
import type { ProductLevel } from '#/menu/product/MenuItem';
import { MealSizeSelector } from '#/ui-kit/components/meals/MealSizeSelector';
import { spacing } from '#/ui-kit/theme/theme';

type Props = {
  levels: Map<number, ProductLevel>;
  selectedLevel: MenuLevel;
  /** 0 shows no price. */
  extraPriceForLarge: number;
  onSelect: (level: MenuLevel, name: string) => void;
};

export const testIds = { mealSizeSelector: 'ProductScreen:MealSizeSelector' } as const;

/** The levels of a meal to choose from. */
export function MealSizes({ levels, selectedLevel, extraPriceForLarge, onSelect }: Props) {
  const displayPrice = useDisplayPrice();
  const sizes = [...levels].map(([level, { name }]) => ({
    value: level as MenuLevel,
    label: name,
  }));
  return (
    <View style={styles.block} testID={testIds.mealSizeSelector}>
      <MealSizeSelector
        options={sizes}
        selectedOption={selectedLevel}
        onPressOption={(level) => onSelect(level, levels.get(level)?.name ?? '')}
        extraPriceForLarge={extraPriceForLarge > 0 ? displayPrice(extraPriceForLarge) : undefined}
        extraPriceForLargeText={localizePriceText('ProductScreen.extraPriceForLarge')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { marginHorizontal: spacing.medium, marginBottom: spacing.medium },
});
