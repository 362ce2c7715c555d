import { store } from '#/core/globalStore/store';
import { userSlice } from '#/core/member/userSlice';
import { useAlert } from '#/providers/AlertProvider';

/** Whether the member has confirmed the e-mail address, as paying requires; if not, asks for it. */
export function useConfirmedMemberCheck() {
  const { displayActivateEmailAlert } = useAlert();

  return function isMemberConfirmed(): boolean {
    const isConfirmed = userSlice.getUser(store.getState())?.checkEmail === true;
    if (!isConfirmed) displayActivateEmailAlert();
    return isConfirmed;
  };
}
