import { useNavigation, useRoute } from '@react-navigation/native';

import { beginSession } from '#/core/member/beginSession';
import { fetchUser } from '#/core/member/memberCalls';
import { useDiscounts } from '#/discounts/DiscountsProvider';
import { CountryEnum } from '#/discounts/discountTypes';
import type { SignInRouteParams } from '#/navigation/routeParams';
import { useAlert } from '#/providers/AlertProvider';
import type { Session } from '#/screens/signIn/login/loginRequests';
import type { Provider } from '#/screens/signIn/login/ssoDetails';
import { usePostLogin } from '#/screens/signIn/login/usePostLogin';

/** What every way to sign in shares with the others. */
export type LoginSteps = {
  setLoggingIn: (isBusy: boolean) => void;
  /** Whether the customer still waits on the screen that began the sign-in. */
  isOpen: () => boolean;
  onLoginSuccess: ReturnType<typeof useLoginSuccess>;
};

/** Begins the member's session and leads on, or asks for the address to be confirmed first. */
export function useLoginSuccess(isOpen: () => boolean) {
  const navigation = useNavigation();
  const { params } = useRoute() as { params?: SignInRouteParams };
  const { displayActivateEmailAlert } = useAlert();
  const { refetch: refetchDiscounts } = useDiscounts();
  const postLoginOrSignUp = usePostLogin();

  return async function onLoginSuccess(
    { user, token, permanentToken }: Session,
    provider?: Provider,
  ) {
    await beginSession({ token, permanentToken }, user);
    void refetchDiscounts(CountryEnum.GB);

    if (provider || user.checkEmail) {
      await fetchUser(user);
      if (isOpen()) postLoginOrSignUp(params);
    } else if (isOpen()) {
      navigation.goBack();
      displayActivateEmailAlert();
    }
  };
}
