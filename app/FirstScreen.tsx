import { StyleSheet } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { CenterContainer } from '#/ui-kit/components/layout/CenterContainer';
import { Text } from '#/ui-kit/components/Text';

/** Greets the customer while there is no navigation to open. */
export function FirstScreen() {
  return (
    <CenterContainer style={styles.screen}>
      <Text type="xlTitle">Vexa</Text>
      <Text type="large">{localizeString('home.welcomeNewText')}</Text>
    </CenterContainer>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
});
