import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import type { ProductModel } from '#/menu/product/useMenuItem';
import { testIds } from '#/screens/product/customising/ComponentBlock';
import { MealBuilderButton } from '#/ui-kit/components/meals/MealBuilderButton';
import { Text } from '#/ui-kit/components/texts/Text';
import { colors, spacing } from '#/ui-kit/theme/theme';

type Props = {
  model: ProductModel;
  onCustomisePress: (groupKey: string, type: string) => void;
};

/** What was changed about a product that is no meal, and the way to change more. */
export function SingleCustomisation({ model, onCustomisePress }: Props) {
  const groupKeys = [...(model.product?.modifiers.groups.keys() ?? [])];
  return groupKeys.map((groupKey) => {
    const modifierText = model.getModifierText(groupKey);
    return (
      <View key={groupKey} style={styles.block}>
        {modifierText ? <Text type="medium">{modifierText}</Text> : null}
        <MealBuilderButton
          fullWidth
          text={localizeString('ProductScreen.customise')}
          icon="customise"
          onPress={() => onCustomisePress(groupKey, model.product?.name ?? '')}
          testID={testIds.customiseButton}
        />
      </View>
    );
  });
}

const styles = StyleSheet.create({
  block: {
    gap: spacing.small,
    marginHorizontal: spacing.medium,
    paddingBottom: spacing.medium,
    borderBottomWidth: 1,
    borderBottomColor: colors.gray,
  },
});
