import { useLastShown } from '#/core/hooks/useLastShown';
import { useAlert } from '#/providers/AlertProvider';
import type { AlertContextValue } from '#/providers/AlertProvider';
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

  // The second of two quick presses must not close the next alert unseen.
  const close: AlertContextValue['closeAlert'] = (options) => closeAlert({ ...options, alert });

  switch (alert.type) {
    case ALERT_TYPE.HOMESCREEN_STARTUP:
      return <StartUpInfoModal displayInfoModal={isVisible} closeStartUpModal={close} />;
    case ALERT_TYPE.ACTIVATE_EMAIL:
      return <ActivateEmail isVisible={isVisible} closeAlert={close} />;
    case ALERT_TYPE.FORM_DIRTY:
      return <UnsavedChangesModal isVisible={isVisible} alert={alert} closeAlert={close} />;
    case ALERT_TYPE.SUCCESS:
    case ALERT_TYPE.ERROR_V3:
    case ALERT_TYPE.WARNING_V2:
      return <AlertModal isVisible={isVisible} alert={alert} />;
    default:
      return (
        <Alert
          alert={{ ...alert, isVisible }}
          closeAlert={close}
          showQRcodeModal={showQRcodeModal}
        />
      );
  }
}
