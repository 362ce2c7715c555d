import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { Button } from '#/ui-kit/components/Button';
import { CenterContainer } from '#/ui-kit/components/layout/CenterContainer';
import { Text } from '#/ui-kit/components/Text';

/** The first screen that a new customer sees. */
export function OnboardingHome() {
  const { navigate } = useNavigation();
  const findRestaurant = () => navigate('localise_find_a_restaurant_map', { isOnboarding: true });

  return (
    <CenterContainer style={styles.screen}>
      <Text type="titleLarge" textAlign="center">
        {localizeString('onboardingHome.headerText')}
      </Text>
      <Button
        text={localizeString('onboardingHome.useMyLocationButton')}
        onPress={findRestaurant}
      />
    </CenterContainer>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, gap: 24, padding: 24 },
});
