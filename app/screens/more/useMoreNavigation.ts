import { useNavigation } from '@react-navigation/native';

import { useUser } from '#/core/member/UserProvider';
import { ScreenNames, type ScreenName } from '#/core/ScreenNames';
import { showWebView } from '#/navigation/showWebView';
import { useProtectedScreen } from '#/navigation/useProtectedScreen';
import { useNetworkConnectionContext } from '#/providers/NetworkConnectionProvider';
import { useQrModalContext } from '#/providers/QrModalProvider';

/** The ways out of the More tab's menu, with what each needs: a member, or a connection. */
export function useMoreNavigation() {
  const navigation = useNavigation();
  const { user } = useUser();
  const { isConnected, showNoConnectionAlert } = useNetworkConnectionContext();
  const { getIsOkToProceed } = useProtectedScreen();
  const { showQrCode } = useQrModalContext();

  /** Whether a member can go on; a visitor without a connection can't even sign in. */
  function checkMember(signUp: () => void): boolean {
    if (!isConnected && !user) {
      void showNoConnectionAlert();
      return false;
    }
    const { isLoggedIn, isVerified } = getIsOkToProceed();
    if (!isLoggedIn) signUp();
    return isVerified;
  }

  function whenOnline(act: () => void) {
    if (isConnected) act();
    else void showNoConnectionAlert();
  }

  return {
    whenOnline,

    /** Opens a screen for members only, now or after the sign-in; says whether it is open now. */
    openForMember(screen: ScreenName): boolean {
      const isMember = checkMember(() =>
        navigation.navigate(ScreenNames.signUp, { replaceScreen: screen }),
      );
      if (isMember) navigation.navigate(screen as never);
      return isMember;
    },

    openQrCode() {
      const isMember = checkMember(() =>
        navigation.navigate(ScreenNames.signUp, { goBack: true, onLoginComplete: showQrCode }),
      );
      if (isMember) showQrCode();
    },

    openPage: (titleKey: string, link: string) =>
      whenOnline(() => showWebView(navigation, titleKey, link)),
  };
}
