import { useNavigation } from '@react-navigation/native';

import { ScreenNames } from '#/core/ScreenNames';
import { errorKeyOf } from '#/core/texts/errorKeyOf';
import { localizeString } from '#/core/texts/localizeString';
import { useAlert } from '#/providers/AlertProvider';
import { ALERT_TYPE } from '#/ui-kit/alertTypes';

/** A refusal that tells why in one message code or in a list of them. */
type Refusal = { message?: string; messages?: readonly string[] };

/** Tells that an e-mail address belongs to an account already, and leads back to the sign-in. */
export function useExistingEmailAlertUtil() {
  const navigation = useNavigation();
  const { displayAlert } = useAlert();

  function displayExistingEmailAlert(refusal?: Refusal, header?: string) {
    const code = refusal?.message || refusal?.messages?.[0];
    displayAlert(ALERT_TYPE.NO_NETWORK, {
      header: header ?? localizeString('global.emailInUse'),
      message: localizeString(errorKeyOf(code, 'signUp.errorAccountAlreadyExistGeneric')),
      showCloseCross: true,
      onCloseCallback: () => navigation.navigate(ScreenNames.signUp, { goBack: true }),
    });
  }

  return { displayExistingEmailAlert };
}
