import { store } from '#/core/globalStore/store';
import { getUser } from '#/core/member/userSlice';
import { useAlert } from '#/providers/AlertProvider';

/** Whether the member of the moment may pay. Without a confirmed e-mail address nobody may, and is told so. */
export function useMemberCheck() {
  const { displayActivateEmailAlert } = useAlert();

  return function isMemberConfirmed(): boolean {
    const isConfirmed = getUser(store.getState())?.checkEmail === true;
    if (!isConfirmed) displayActivateEmailAlert();
    return isConfirmed;
  };
}
