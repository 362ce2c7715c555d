import { useNavigation, usePreventRemove } from '@react-navigation/native';

import { useAlert } from '#/providers/AlertProvider';
import { ALERT_TYPE } from '#/ui-kit/alertTypes';

/** Asks before a screen is left whose form holds changes that nobody has saved. */
export function useUnsavedChangesModal(hasUnsavedChanges: boolean) {
  const navigation = useNavigation();
  const { displayAlert } = useAlert();
  usePreventRemove(hasUnsavedChanges, ({ data: { action } }) => {
    displayAlert(ALERT_TYPE.FORM_DIRTY, { actionCallback: () => navigation.dispatch(action) });
  });
}
