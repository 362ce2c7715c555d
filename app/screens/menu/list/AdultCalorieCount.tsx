import { StyleSheet } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

export const testIds = { text: 'Text:CalorieCount' } as const;

/** What the calories of a product compare to. */
export function AdultCalorieCount() {
  return (
    <Text type="small" style={styles.text} testID={testIds.text}>
      {localizeString('rewardsAndOffers.calorieStatement')}
    </Text>
  );
}

const styles = StyleSheet.create({
  text: { margin: spacing.medium },
});
