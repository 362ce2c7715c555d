import { useNavigation, usePreventRemove } from '@react-navigation/native';

import { useAlert } from '#/providers/AlertProvider';
import { ALERT_TYPE } from '#/ui-kit/alertTypes';

/** Asks before the customer leaves a form with unsaved changes. */
export function useUnsavedChangesModal(hasUnsavedChanges: boolean) {
  const navigation = useNavigation();
  const { displayAlert } = useAlert();
  usePreventRemove(hasUnsavedChanges, ({ data: { action } }) => {
    displayAlert(ALERT_TYPE.FORM_DIRTY, { actionCallback: () => navigation.dispatch(action) });
  });
}
