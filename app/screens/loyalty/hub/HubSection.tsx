import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '#/ui-kit/components/texts/Text';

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
  section: { gap: 9, paddingTop: 24 },
  texts: { gap: 4, paddingHorizontal: 19 },
});
