import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

type Props = PropsWithChildren<{ title: string; text?: string }>;

/** Tiles under a title. */
export function HubSection({ title, text, children }: Props) {
  return (
    <View style={styles.section}>
      <View style={styles.texts}>
        <Text type="title" accessibilityRole="header">
          {title}
        </Text>
        {text ? <Text type="medium">{text}</Text> : null}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 9, paddingTop: spacing.large },
  texts: { gap: 4, paddingHorizontal: 19 },
});
