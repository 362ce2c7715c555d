import { StyleSheet, View } from 'react-native';

import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

type Props = { title: string; description: string };

/** What a list of options is about. */
export function SectionHeader({ title, description }: Props) {
  return (
    <View style={styles.header}>
      <Text type="title" accessibilityRole="header">
        {title}
      </Text>
      <Text type="medium">{description}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { gap: spacing.xSmall, paddingBottom: spacing.xSmall },
});
