import { StyleSheet } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

export const testIds = { text: 'Text:CalorieCount' } as const;

/** What an adult needs in a day. */
export function CalorieNote() {
  return (
    <Text type="small" style={styles.text} testID={testIds.text}>
      {localizeString('CategorisedMenu.calorieInfo')}
    </Text>
  );
}

const styles = StyleSheet.create({
  text: { margin: spacing.medium },
});
