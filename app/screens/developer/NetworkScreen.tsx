import { ScrollView, StyleSheet } from 'react-native';

import { useNetworkConnection } from '#/core/device/useNetworkConnection';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

const asText = (value: unknown) => (value == null ? '' : String(value));

/** What the phone tells of its connection, as it changes. */
export function NetworkScreen() {
  const { isConnected, netInfo } = useNetworkConnection();
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <Text>{`App is connected: ${isConnected}`}</Text>
      <Text type="largeBold" accessibilityRole="header">
        Network record
      </Text>
      <Text>{`Details: ${asText(JSON.stringify(netInfo?.details, null, 4))}`}</Text>
      <Text>{`Is connected: ${asText(netInfo?.isConnected)}`}</Text>
      <Text>{`Is internet reachable: ${asText(netInfo?.isInternetReachable)}`}</Text>
      <Text>{`Type: ${asText(netInfo?.type)}`}</Text>
    </ScrollView>
  );
}

const styles = StyleSheet.create({ content: { padding: spacing.medium, gap: spacing.xSmall } });
