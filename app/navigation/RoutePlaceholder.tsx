import { useRoute } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { CenterContainer } from '#/ui-kit/components/layout/CenterContainer';
import { Text } from '#/ui-kit/components/Text';

/** Stands for a screen that isn't there yet. */
export function RoutePlaceholder() {
  return (
    <CenterContainer style={styles.screen}>
      <Text type="large">{useRoute().name}</Text>
    </CenterContainer>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
});
