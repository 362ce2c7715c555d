import { useNavigation, usePreventRemove } from '@react-navigation/native';

import { ScreenNames } from '#/core/ScreenNames';
import type { PhoneVerificationParams } from '#/navigation/routeParams';

const waysBack = ['GO_BACK', 'POP', 'POP_TO_TOP'];

/** Asks a customer who may skip the verification before the way back leaves it. */
export function useForceSkipModal(isSkipAllowed: boolean, params: PhoneVerificationParams) {
  const navigation = useNavigation();
  usePreventRemove(isSkipAllowed, ({ data: { action } }) => {
    if (waysBack.includes(action.type)) navigation.navigate(ScreenNames.otpSkipModal, params);
    // Going on also removes the screen, but needs no question.
    else navigation.dispatch(action);
  });
}
