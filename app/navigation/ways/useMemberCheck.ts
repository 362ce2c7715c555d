import { useUser } from '#/core/member/UserProvider';
import { useProtectedScreen } from '#/navigation/ways/useProtectedScreen';
import { useNetworkConnectionContext } from '#/providers/NetworkConnectionProvider';

/** Checks whether a member is signed in before a press does what only members may do. */
export function useMemberCheck() {
  const { user } = useUser();
  const { isConnected, showNoConnectionAlert } = useNetworkConnectionContext();
  const { getIsOkToProceed } = useProtectedScreen();

  /** Whether a member can go on. Offline guests only see an alert, as they can't sign in. */
  function checkMember(signUp: () => void): boolean {
    if (!isConnected && !user) {
      void showNoConnectionAlert();
      return false;
    }
    const { isLoggedIn, isVerified } = getIsOkToProceed();
    if (!isLoggedIn) signUp();
    return isVerified;
  }

  return { checkMember };
}
