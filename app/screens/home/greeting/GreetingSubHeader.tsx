import { StyleSheet } from 'react-native';

import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

type Props = {
  children: string;
  onPress: () => void;
};

export const testIds = {
  greetingSubHeaderText: 'GreetingSubHeader:Text',
  greetingSubHeaderPressable: 'GreetingSubHeader:Pressable',
} as const;

/** The line under the headline, as a link. */
export function GreetingSubHeader({ children, onPress }: Props) {
  return (
    <Pressable
      accessibilityRole="link"
      onPress={onPress}
      style={styles.touchArea}
      testID={testIds.greetingSubHeaderPressable}
    >
      <Text type="large" color="white" underline testID={testIds.greetingSubHeaderText}>
        {children}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  touchArea: { alignSelf: 'flex-start', paddingHorizontal: spacing.medium, paddingVertical: 10 },
});
