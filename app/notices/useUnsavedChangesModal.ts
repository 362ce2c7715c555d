import { useNavigation, usePreventRemove } from '@react-navigation/native';

import { useAlert, type AlertRecord } from '#/providers/AlertProvider';
import { ALERT_TYPE } from '#/ui-kit/alertTypes';

export type LeavingWords = Pick<
  AlertRecord,
  'header' | 'message' | 'buttonText' | 'closeButtonText'
>;

/** Asks before the customer leaves a form with unsaved changes, by default in an account's words. */
export function useUnsavedChangesModal(hasUnsavedChanges: boolean, words?: LeavingWords) {
  const navigation = useNavigation();
  const { displayAlert } = useAlert();
  usePreventRemove(hasUnsavedChanges, ({ data: { action } }) => {
    displayAlert(ALERT_TYPE.FORM_DIRTY, {
      ...words,
      actionCallback: () => navigation.dispatch(action),
    });
  });
}
