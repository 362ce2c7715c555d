import { useNavigation, usePreventRemove } from '@react-navigation/native';

import { useAlert, type AlertRecord } from '#/providers/AlertProvider';
import { ALERT_TYPE } from '#/ui-kit/alertTypes';

type Words = Pick<AlertRecord, 'header' | 'message' | 'buttonText' | 'closeButtonText'>;

/** Asks before the customer leaves a form with unsaved changes; it may bring its own words. */
export function useUnsavedChangesModal(hasUnsavedChanges: boolean, words?: Words) {
  const navigation = useNavigation();
  const { displayAlert } = useAlert();
  usePreventRemove(hasUnsavedChanges, ({ data: { action } }) => {
    displayAlert(ALERT_TYPE.FORM_DIRTY, {
      ...words,
      actionCallback: () => navigation.dispatch(action),
    });
  });
}
