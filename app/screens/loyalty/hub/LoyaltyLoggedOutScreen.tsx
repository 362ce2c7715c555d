import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { useWhenOnline } from '#/notices/useWhenOnline';
import { RewardSignInScreen } from '#/screens/loyalty/RewardSignInScreen';
import { ScreenBackground } from '#/screens/loyalty/ScreenBackground';
import { spacing } from '#/ui-kit/theme/theme';

/** Shows a guest what there is to win, and leads by a sign-in back to the hub. */
export function LoyaltyLoggedOutScreen() {
  const { navigate } = useNavigation();
  const whenOnline = useWhenOnline();
  return (
    <ScreenBackground contentStyle={styles.content}>
      <RewardSignInScreen
        title={localizeString('loyalty.rewardsTitle')}
        subTitle={localizeString('loyalty.rewardsSubTitle')}
        description={localizeString('loyalty.rewardsDescription')}
        buttonText={localizeString('loyalty.rewardsSignUpButtonText')}
        onPress={() =>
          whenOnline(() =>
            navigate(ScreenNames.signUp, { replaceScreen: ScreenNames.rewardsAndOffers }),
          )
        }
      />
    </ScreenBackground>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: 'center', padding: spacing.medium },
});
