import { useAlert } from '#/providers/AlertProvider';
import { ActivateEmail } from '#/screens/alerts/ActivateEmail';
import { AlertModal } from '#/screens/alerts/AlertModal';
import { StartUpInfoModal } from '#/screens/alerts/StartUpInfoModal';
import { UnsavedChangesModal } from '#/screens/alerts/UnsavedChangesModal';
import { ALERT_TYPE } from '#/ui-kit/alertTypes';
import { Alert } from '#/ui-kit/components/modals/Alert';

/** Draws the app's one alert, whatever its kind. */
export function AlertHost() {
  const { alert, closeAlert, showQRcodeModal } = useAlert();

  switch (alert?.type) {
    case ALERT_TYPE.HOMESCREEN_STARTUP:
      return <StartUpInfoModal displayInfoModal={alert.isVisible} closeStartUpModal={closeAlert} />;
    case ALERT_TYPE.ACTIVATE_EMAIL:
      return <ActivateEmail alert={alert} closeAlert={closeAlert} />;
    case ALERT_TYPE.FORM_DIRTY:
      return <UnsavedChangesModal closeAlert={closeAlert} />;
    case ALERT_TYPE.SUCCESS:
    case ALERT_TYPE.ERROR_V3:
    case ALERT_TYPE.WARNING_V2:
      return <AlertModal alertType={alert.type} />;
    default:
      return <Alert alert={alert} closeAlert={closeAlert} showQRcodeModal={showQRcodeModal} />;
  }
}
