import { StackActions, useNavigation } from '@react-navigation/native';

import { useAppDeepLinkTo } from '#/navigation/deepLinks/useDeepLinkTo';
import type { SignInRouteParams } from '#/navigation/routeParams';

/** Leads back to what the sign-in was asked for. */
export function usePostLogin() {
  const navigation = useNavigation();
  const linkTo = useAppDeepLinkTo();

  return function postLoginOrSignUp(params: SignInRouteParams = {}) {
    const { onLoginComplete, goBack, forwardLink, replaceScreen } = params;
    if (onLoginComplete) {
      onLoginComplete();
      if (goBack) navigation.goBack();
    } else if (forwardLink) {
      void linkTo(forwardLink);
    } else if (replaceScreen) {
      navigation.navigate(replaceScreen as never);
    } else if (goBack) {
      navigation.goBack();
    } else {
      navigation.dispatch(StackActions.popToTop());
    }
  };
}
