import { useUser } from '#/core/member/UserProvider';
import { useProtectedScreen } from '#/navigation/ways/useProtectedScreen';
import { useNetworkConnectionContext } from '#/providers/NetworkConnectionProvider';

/** The check behind a press that needs a member. */
export function useMemberCheck() {
  const { user } = useUser();
  const { isConnected, showNoConnectionAlert } = useNetworkConnectionContext();
  const { getIsOkToProceed } = useProtectedScreen();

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

  return { checkMember };
}
