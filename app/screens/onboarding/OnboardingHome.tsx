import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { Button } from '#/ui-kit/components/Button';
import { CenterContainer } from '#/ui-kit/components/layout/CenterContainer';
import { Text } from '#/ui-kit/components/Text';

import { setOnboardingComplete } from '#/navigation/onboardingFlag';

/** The first screen that a new customer sees. */
export function OnboardingHome() {
  const { reset } = useNavigation();

  async function start() {
    await setOnboardingComplete();
    reset({ index: 0, routes: [{ name: 'Tabs' }] });
  }

  return (
    <CenterContainer style={styles.screen}>
      <Text type="large">{localizeString('home.welcomeNewText')}</Text>
      <Button onPress={start}>{localizeString('global.ok')}</Button>
    </CenterContainer>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
});
