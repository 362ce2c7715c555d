import { store } from '#/core/globalStore/store';
import { getUser } from '#/core/member/userSlice';
import { useAlert } from '#/providers/AlertProvider';

/** The check before a screen that is for members only. */
export function useProtectedScreen() {
  const { displayActivateEmailAlert } = useAlert();

  /** Tells who is there, and asks a member for the e-mail address that isn't confirmed yet. */
  function getIsOkToProceed(): { isLoggedIn: boolean; isVerified: boolean } {
    // Read when it is asked for: the caller may have waited since the screen was drawn.
    const user = getUser(store.getState());
    if (!user) return { isLoggedIn: false, isVerified: false };
    if (user.checkEmail) return { isLoggedIn: true, isVerified: true };
    displayActivateEmailAlert();
    return { isLoggedIn: true, isVerified: false };
  }

  return { getIsOkToProceed };
}
