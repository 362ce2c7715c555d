import { useNavigation } from '@react-navigation/native';

import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { RewardSignInScreen } from '#/screens/loyalty/RewardSignInScreen';
import { ScreenBackground } from '#/screens/loyalty/ScreenBackground';

/** Asks a guest to sign in for a friend's reward. */
export function ShareSignIn() {
  const { navigate } = useNavigation();
  return (
    <ScreenBackground>
      <RewardSignInScreen
        title={localizeString('rewardShare.signInTitle')}
        subTitle={localizeString('rewardShare.signInSubTitle')}
        description={localizeString('rewardShare.signInDescription')}
        buttonText={localizeString('rewardShare.signInButtonText')}
        onPress={() => navigate(ScreenNames.signUp, { goBack: true })}
      />
    </ScreenBackground>
  );
}
