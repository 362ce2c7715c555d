import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { DrsInfo } from '#/screens/product/DrsInfo';
import { MealBuilderButton } from '#/ui-kit/components/meals/MealBuilderButton';
import { Text } from '#/ui-kit/components/texts/Text';
import { colors, spacing } from '#/ui-kit/theme/theme';

type Props = {
  name: string;
  /** What was added and taken away; empty when nothing was. */
  modifierText: string;
  nutritionText?: string;
  /** Of the product that was chosen. */
  objectKey: string;
  /** Only where there is something to choose from. */
  onSwapPress?: () => void;
  /** Only for what can be changed. */
  onCustomisePress?: () => void;
};

export const testIds = { customiseButton: 'MealBuilderButton:Button' } as const;

/** A component of a meal: the chosen product, and the buttons to swap or customise it. */
export function ComponentBlock({
  name,
  modifierText,
  nutritionText,
  objectKey,
  onSwapPress,
  onCustomisePress,
}: Props) {
  const swap = localizeString('ProductScreen.change');
  const customise = localizeString('ProductScreen.customise');
  return (
    <View style={styles.block}>
      <View style={styles.texts}>
        <Text type="subtitle">{name}</Text>
        {modifierText ? <Text type="small">{modifierText}</Text> : null}
        {nutritionText ? (
          <Text type="small" color="darkestGray">
            {nutritionText}
          </Text>
        ) : null}
        <DrsInfo objectKey={objectKey} />
      </View>
      <View style={styles.buttons}>
        {onSwapPress ? (
          <MealBuilderButton
            text={swap}
            accessibilityLabel={`${swap} ${name}`}
            icon="changeAlt"
            onPress={onSwapPress}
          />
        ) : null}
        {onCustomisePress ? (
          <MealBuilderButton
            text={customise}
            accessibilityLabel={`${customise} ${name}`}
            icon="customise"
            onPress={onCustomisePress}
            testID={testIds.customiseButton}
          />
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    gap: spacing.medium,
    paddingHorizontal: spacing.medium,
    paddingVertical: spacing.medium,
    borderBottomWidth: 1,
    borderBottomColor: colors.gray,
  },
  texts: { flex: 1, gap: 4 },
  buttons: { gap: spacing.small, minWidth: 144 },
});
