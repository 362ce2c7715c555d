import { useState } from 'react';

import { useFetchUser } from '#/core/member/useFetchUser';
import { localizeString } from '#/core/texts/localizeString';
import { RewardSignInScreen } from '#/screens/loyalty/RewardSignInScreen';
import { ScreenBackground } from '#/screens/loyalty/ScreenBackground';

/** Asks a member to confirm the e-mail address first; looks whether that is done at every press. */
export function ShareVerifyEmail() {
  const { refresh } = useFetchUser();
  const [hasPressed, setHasPressed] = useState(false);

  function lookAgain() {
    setHasPressed(true);
    void refresh();
  }

  return (
    <ScreenBackground>
      <RewardSignInScreen
        title={localizeString('rewardShare.signInTitle')}
        subTitle={localizeString('rewardShare.unconfirmedEmail')}
        description={hasPressed ? localizeString('rewardShare.unconfirmedEmailPrompt') : ''}
        buttonText="Continue"
        onPress={lookAgain}
      />
    </ScreenBackground>
  );
}
