import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { setOnboardingComplete } from '#/navigation/onboardingFlag';
import { Button } from '#/ui-kit/components/buttons/Button';
import { CenterContainer } from '#/ui-kit/components/layout/CenterContainer';

/** Stands for the restaurant finder: leads from onboarding to the tabs without a choice. */
export function OnboardingFinderPlaceholder() {
  const { reset } = useNavigation();

  async function completeOnboarding() {
    await setOnboardingComplete();
    reset({ index: 0, routes: [{ name: 'Tabs' }] });
  }

  return (
    <CenterContainer style={styles.screen}>
      <Button text="Continue" onPress={completeOnboarding} />
    </CenterContainer>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, padding: 24 },
});
