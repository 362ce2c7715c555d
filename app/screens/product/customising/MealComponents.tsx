import { StyleSheet, View } from 'react-native';

import { useConfig } from '#/core/config/ConfigProvider';
import { getNutritionTotals } from '#/menu/product/productNutrition';
import type { ProductModel } from '#/menu/product/useMenuItem';
import { getActiveProductByKey } from '#/orderState/activeMenu';
import { ComponentBlock } from '#/screens/product/customising/ComponentBlock';
import { getNutritionText } from '#/screens/product/customising/nutritionText';
import { getTypeText } from '#/screens/product/customising/typeText';
import { colors } from '#/ui-kit/theme/theme';

type Props = {
  model: ProductModel;
  onSwapPress: (componentKey: string, type: string) => void;
  onCustomisePress: (groupKey: string, type: string) => void;
};

/** The components of a meal. A reward shows only those that can be changed. */
export function MealComponents({ model, onSwapPress, onCustomisePress }: Props) {
  const { isCaloriesAvailable } = useConfig();
  const { product } = model;

  function drawComponent([componentKey, componentName]: [string, string]) {
    const option = model.getOptionByItemObjectKey(componentKey);
    if (!option) return null;
    const groupKey = option.componentModifiers.modifierGroupObjectKey ?? '';
    const canBeSwapped = model.isComponentOptions(componentKey);
    const canBeCustomised = model.isComponentModifiers(groupKey, option);
    if (product?.isReward && !canBeSwapped && !canBeCustomised) return null;

    const type = getTypeText(componentName);
    const { added, removed } = model.getModifiersToDisplay(groupKey);
    const nutrition = getActiveProductByKey(option.singleItemObjectKey)?.nutrition ?? null;
    const totals = getNutritionTotals({ nutrition }, [], [...added, ...removed]);
    return (
      <ComponentBlock
        key={componentKey}
        name={option.name ?? componentName}
        modifierText={model.getModifierText(groupKey)}
        nutritionText={
          isCaloriesAvailable
            ? getNutritionText(totals && { kJ: totals.totalKJ, kcal: totals.totalKcal })
            : undefined
        }
        objectKey={option.singleItemObjectKey}
        onSwapPress={canBeSwapped ? () => onSwapPress(componentKey, type) : undefined}
        onCustomisePress={canBeCustomised ? () => onCustomisePress(groupKey, type) : undefined}
      />
    );
  }

  return (
    <View style={styles.components}>
      {[...(product?.components?.groups ?? [])].map(drawComponent)}
    </View>
  );
}

const styles = StyleSheet.create({
  components: { borderTopWidth: 1, borderTopColor: colors.gray },
});
