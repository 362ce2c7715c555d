import { StyleSheet } from 'react-native';

import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

export const GreetingHeaderTestId = 'GreetingHeader:Text';

/** The headline of the home screen. */
export function GreetingHeader({ children }: { children: string }) {
  return (
    <Text
      type="title"
      color="white"
      accessibilityRole="header"
      aria-level={1}
      style={styles.headline}
      testID={GreetingHeaderTestId}
    >
      {children}
    </Text>
  );
}

const styles = StyleSheet.create({
  headline: { marginTop: 13, paddingHorizontal: spacing.medium },
});
