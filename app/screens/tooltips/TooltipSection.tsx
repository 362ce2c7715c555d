import { StyleSheet, View } from 'react-native';

import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

type Props = { title?: string; description: string; testID?: string };

export const testIds = { toolTip: 'View:toolTip' } as const;

/** One paragraph of a tooltip, with its heading. */
export function TooltipSection({ title, description, testID = testIds.toolTip }: Props) {
  return (
    <View style={styles.section} testID={testID}>
      {title ? (
        <Text type="subtitleLarge" accessibilityRole="header">
          {title}
        </Text>
      ) : null}
      <Text type="medium" style={styles.description}>
        {description}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: spacing.xSmall },
  description: { width: '95%' },
});
