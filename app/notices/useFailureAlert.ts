import { errorKeyOf } from '#/core/texts/errorKeyOf';
import { localizeString } from '#/core/texts/localizeString';
import { useAlert } from '#/providers/AlertProvider';
import { ALERT_TYPE } from '#/ui-kit/alertTypes';

/** Shows an alert about a failure, with the text of its message code or a general one. */
export function useFailureAlert() {
  const { displayAlert } = useAlert();

  return function showFailureAlert(failure?: unknown) {
    displayAlert(ALERT_TYPE.ERROR, {
      header: localizeString('global.whoops'),
      message: localizeString(errorKeyOf(failure)),
    });
  };
}
