import { useProtectedScreen } from '#/navigation/actions/useProtectedScreen';
import { useWhenOnline } from '#/notices/useWhenOnline';

/** Checks whether a member is signed in before a press does what only members may do. */
export function useMemberCheck() {
  const whenOnline = useWhenOnline();
  const { getIsOkToProceed } = useProtectedScreen();

  /** Whether a member can go on. Offline guests only see an alert, as they can't sign in. */
  function checkMember(signUp: () => void): boolean {
    const { isLoggedIn, isVerified } = getIsOkToProceed();
    if (!isLoggedIn) whenOnline(signUp);
    return isVerified;
  }

  return { checkMember };
}
