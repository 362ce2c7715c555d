import { errorKeyOf } from '#/core/texts/errorKeyOf';
import { localizeString } from '#/core/texts/localizeString';
import { useAlert } from '#/providers/AlertProvider';
import { ALERT_TYPE } from '#/ui-kit/alertTypes';

/** Tells of a failure in the words that its message code names, else in general ones. */
export function useFailureAlert() {
  const { displayAlert } = useAlert();

  return function tellFailure(failure?: unknown) {
    displayAlert(ALERT_TYPE.ERROR, {
      header: localizeString('global.whoops'),
      message: localizeString(errorKeyOf(failure)),
    });
  };
}
