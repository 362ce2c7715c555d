import { StyleSheet } from 'react-native';

import { useAnnouncement } from '#/core/device/useAnnouncement';
import { localizeString } from '#/core/texts/localizeString';
import { Card } from '#/ui-kit/components/layout/Card';
import { Text } from '#/ui-kit/components/texts/Text';

export const testIds = { text: 'NoItemsFound:Text' } as const;

/** Stands in for the results of a search that has none. */
export function NoItemsFound() {
  const message = localizeString('orderMenuScreen.noSearchResults');
  useAnnouncement(message);
  return (
    <Card style={styles.card}>
      <Text textAlign="center" role="alert" testID={testIds.text}>
        {message}
      </Text>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { padding: 20 },
});
