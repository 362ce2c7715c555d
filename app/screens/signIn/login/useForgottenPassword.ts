import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';

import { EnvUtils } from '#/core/config/EnvUtils';
import { isApiFailure } from '#/core/rest/ApiResult';
import { restPost } from '#/core/rest/restRequest';
import { localizeString } from '#/core/texts/localizeString';
import { attemptsOf } from '#/screens/signIn/login/loginAttempts';
import { useExistingEmailAlertUtil } from '#/screens/signIn/useExistingEmailAlertUtil';

/** Asks for the e-mail that lets a member choose a new password; rejects with a message code. */
export function useForgottenPassword() {
  const navigation = useNavigation();
  const { displayExistingEmailAlert } = useExistingEmailAlertUtil();
  const open = useRef(new AbortController());

  useEffect(() => {
    open.current = new AbortController();
    return () => open.current.abort();
  }, []);

  return function onForgotPasswordPress(email: string): Promise<void> {
    return new Promise((resolve, reject) => {
      const { signal } = open.current;
      const url = EnvUtils.getEnvParamOrThrow('apiEndpoints.forgotPassword');
      void restPost(url, { email }, { signal }).then(async (answer) => {
        const hasFailed = isApiFailure(answer);
        // Without an answer, the e-mail may be on its way all the same.
        if (!hasFailed || answer.status === undefined) await attemptsOf(email).allowOneTry();
        if (signal.aborted) return;
        if (!hasFailed) return resolve();
        const { message = '500.error' } = answer;
        if (!/(Facebook|Apple)ChangePwd/.test(message)) return reject(new Error(message));
        // Closes this screen and the sign-in under it.
        navigation.goBack();
        navigation.goBack();
        displayExistingEmailAlert(answer, localizeString('global.forgotPassword'));
      });
    });
  };
}
