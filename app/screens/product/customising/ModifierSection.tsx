import { StyleSheet, View } from 'react-native';

import { useConfig } from '#/core/config/ConfigProvider';
import { useDisplayPrice } from '#/core/market/useDisplayPrice';
import { localizeString } from '#/core/texts/localizeString';
import type { ModifierOption } from '#/menu/product/ModifierOption';
import { getProductByPosItemId } from '#/menu/productLookup';
import { useActiveMenuItems } from '#/orderState/activeMenuHooks';
import { ChoiceRow } from '#/screens/product/customising/ChoiceRow';
import { getNutritionText } from '#/screens/product/customising/nutritionText';
import { Text } from '#/ui-kit/components/texts/Text';

type Props = {
  /** Whether a tick puts the modifier on the product or leaves it out. */
  change: 'add' | 'remove';
  options: ModifierOption[];
  /** The modifiers that the product will have. */
  selectedModifierKeys: string[];
  onPress: (key: string) => void;
};

export const testIds = { option: 'CustomiseModal:Pressable' } as const;

/** One kind of modifiers. A tick marks a change: a ticked ingredient is left out. */
export function ModifierSection({ change, options, selectedModifierKeys, onPress }: Props) {
  const { isCaloriesAvailable } = useConfig();
  const displayPrice = useDisplayPrice();
  const menu = useActiveMenuItems();
  if (options.length === 0) return null;

  const isAdding = change === 'add';
  const sorted = [...options].sort((a, b) => a.name.localeCompare(b.name));

  function getTitle({ name, price }: ModifierOption) {
    return isAdding
      ? `${localizeString('ProductScreen.add')} ${name} + ${displayPrice(price)}`
      : `${localizeString('ProductScreen.remove')} ${name}`;
  }

  function getOptionNutrition({ posItemId }: ModifierOption) {
    const nutrition = getProductByPosItemId(menu, posItemId)?.nutrition;
    if (isAdding || nutrition?.kJ == null || nutrition.kcal == null) {
      return getNutritionText(nutrition);
    }
    return getNutritionText({ kJ: -nutrition.kJ, kcal: -nutrition.kcal });
  }

  return (
    <View>
      <View style={styles.band}>
        <Text type="subtitle" accessibilityRole="header">
          {localizeString(
            isAdding ? 'ProductScreen.modifierExtraLabel' : 'ProductScreen.modifierRemoveLabel',
          )}
        </Text>
      </View>
      {sorted.map((option, index) => {
        const isIncluded = selectedModifierKeys.includes(option.modifierObjectKey);
        return (
          <ChoiceRow
            key={option.modifierObjectKey}
            role="checkbox"
            title={getTitle(option)}
            nutritionText={isCaloriesAvailable ? getOptionNutrition(option) : undefined}
            isChecked={isIncluded === isAdding}
            isLastChild={index === sorted.length - 1}
            onPress={() => onPress(option.modifierObjectKey)}
            testID={testIds.option}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  band: { height: 80, justifyContent: 'center' },
});
