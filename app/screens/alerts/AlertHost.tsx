import { useLastShown } from '#/core/hooks/useLastShown';
import { useAlert } from '#/providers/AlertProvider';
import { ActivateEmail } from '#/screens/alerts/ActivateEmail';
import { AlertModal } from '#/screens/alerts/AlertModal';
import { StartUpInfoModal } from '#/screens/alerts/StartUpInfoModal';
import { UnsavedChangesModal } from '#/screens/alerts/UnsavedChangesModal';
import { ALERT_TYPE } from '#/ui-kit/alertTypes';
import { Alert } from '#/ui-kit/components/modals/Alert';

/** Draws the app's one alert, whatever its kind, until it has closed. */
export function AlertHost() {
  const { alert: current, closeAlert, showQRcodeModal } = useAlert();
  const alert = useLastShown(current ?? null);
  const isVisible = current !== undefined;
  if (!alert) return null;

  switch (alert.type) {
    case ALERT_TYPE.HOMESCREEN_STARTUP:
      return <StartUpInfoModal displayInfoModal={isVisible} closeStartUpModal={closeAlert} />;
    case ALERT_TYPE.ACTIVATE_EMAIL:
      return <ActivateEmail isVisible={isVisible} closeAlert={closeAlert} />;
    case ALERT_TYPE.FORM_DIRTY:
      return <UnsavedChangesModal isVisible={isVisible} alert={alert} closeAlert={closeAlert} />;
    case ALERT_TYPE.SUCCESS:
    case ALERT_TYPE.ERROR_V3:
    case ALERT_TYPE.WARNING_V2:
      return <AlertModal isVisible={isVisible} alert={alert} />;
    default:
      return (
        <Alert
          alert={{ ...alert, isVisible }}
          closeAlert={closeAlert}
          showQRcodeModal={showQRcodeModal}
        />
      );
  }
}
