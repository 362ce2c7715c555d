import { useIsOpen } from '#/core/hooks/useIsOpen';
import { useBusyFlag } from '#/screens/signIn/login/useBusyFlag';
import { useEmailLogin } from '#/screens/signIn/login/useEmailLogin';
import { useForgottenPassword } from '#/screens/signIn/login/useForgottenPassword';
import { useLoginSuccess } from '#/screens/signIn/login/useLoginSuccess';
import { usePostLogin } from '#/screens/signIn/login/usePostLogin';
import { useSsoLogin } from '#/screens/signIn/login/useSsoLogin';

/** Every way to sign in, of which one is under way at a time. */
export function useLogin() {
  const isOpen = useIsOpen();
  const busyFlag = useBusyFlag();
  const onLoginSuccess = useLoginSuccess(isOpen);
  const steps = { setLoggingIn: busyFlag.setLoggingIn, isOpen, onLoginSuccess };

  return {
    ...busyFlag,
    ...useEmailLogin(steps),
    ...useSsoLogin(steps),
    onForgotPasswordPress: useForgottenPassword(),
    postLoginOrSignUp: usePostLogin(),
  };
}
