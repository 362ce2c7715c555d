import { ScrollView, StyleSheet } from 'react-native';

import { useDeveloperActions } from '#/screens/developer/useDeveloperActions';
import { Button } from '#/ui-kit/components/buttons/Button';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

/** The testers' tools, which the developer mode opens. */
export function DeveloperScreen() {
  const actions = useDeveloperActions();
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <Text type="title" textAlign="center" accessibilityRole="header">
        Developer Functions
      </Text>
      {actions.map(({ text, onPress, testID }, index) => (
        // By index, as the texts can change while the list doesn't.
        <Button key={index} type="tertiary" text={text} onPress={onPress} testID={testID} />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: {
    alignSelf: 'center',
    width: 250,
    gap: spacing.medium,
    paddingVertical: spacing.medium,
  },
});
