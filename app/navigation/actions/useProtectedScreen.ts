import { store } from '#/core/globalStore/store';
import { userSlice } from '#/core/member/userSlice';
import { useAlert } from '#/providers/AlertProvider';

/** The check before a screen that is for members only. */
export function useProtectedScreen() {
  const { displayActivateEmailAlert } = useAlert();

  /** Tells whether a member is signed in, and asks for an unconfirmed e-mail address. */
  function getIsOkToProceed(): { isLoggedIn: boolean; isVerified: boolean } {
    // Read now, as the member may have changed since the screen was drawn.
    const user = userSlice.getUser(store.getState());
    if (!user) return { isLoggedIn: false, isVerified: false };
    if (user.checkEmail) return { isLoggedIn: true, isVerified: true };
    displayActivateEmailAlert();
    return { isLoggedIn: true, isVerified: false };
  }

  return { getIsOkToProceed };
}
