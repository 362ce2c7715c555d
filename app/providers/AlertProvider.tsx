import { createContext, useContext, useEffect, useRef, useState } from 'react';
import type { PropsWithChildren } from 'react';

import { localizeString } from '#/core/texts/localizeString';
import { ALERT_TYPE } from '#/ui-kit/alertTypes';
import type { AlertType } from '#/ui-kit/alertTypes';

export type AlertRecord = {
  type: AlertType;
  isVisible: boolean;
  /** `header`, `message` and the button texts are texts, not keys. */
  header?: string;
  message?: string;
  buttonText?: string;
  /** The text of the second button. */
  closeButtonText?: string;
  showButton?: boolean;
  showCloseCross?: boolean;
  /** While this alert shows, the one for a lost connection waits. */
  comesFirst?: boolean;
  onCloseCallback?: () => void;
  /** The action of the alert's main button. */
  actionCallback?: () => void;
};

type AlertOptions = Omit<AlertRecord, 'type' | 'isVisible' | 'showButton'>;

/** Closes the alert that `displayAlert` has shown; does nothing if it has gone. */
type CloseThisAlert = () => void;

export type AlertContextValue = {
  alert?: AlertRecord;
  displayAlert: (type: AlertType, options?: AlertOptions) => CloseThisAlert;
  /** Closes the alert and calls its `onCloseCallback`, then its `actionCallback` if asked to. */
  closeAlert: (options?: { invokeActionCallback?: boolean }) => void;
  /** Closes this alert without calling anything; false if it has gone. */
  clearAlert: (shown: AlertRecord) => boolean;
  displayNoInternetAlert: (onCloseCallback?: () => void) => CloseThisAlert;
  displayActivateEmailAlert: (onCloseCallback?: () => void) => CloseThisAlert;
  displayNoConnectionAlert: (isMember: boolean, onShowQrCode: () => void) => CloseThisAlert;
  displayHomeInfoAlert: (onCloseCallback?: () => void) => CloseThisAlert;
  displayEmailSentAlert: (email: string, onCloseCallback?: () => void) => CloseThisAlert;
  /** Closes the alert, and runs its action after it has left the screen. */
  showQRcodeModal: () => void;
};

/** Empty outside the provider; in the running app everything is inside. */
export const AlertContext = createContext({} as AlertContextValue);

export const useAlert = () => useContext(AlertContext);

/** Holds the app's alert; there is only one at a time. */
export function AlertProvider({ children }: PropsWithChildren) {
  const [alert, setAlert] = useState<AlertRecord>();
  // Callers may use the functions after a wait, so these read the current alert from a ref.
  const current = useRef<AlertRecord>(undefined);
  const afterClosing = useRef<() => void>(undefined);

  useEffect(() => {
    const action = afterClosing.current;
    afterClosing.current = undefined;
    action?.();
  }, [alert]);

  const [functions] = useState((): Omit<AlertContextValue, 'alert'> => {
    function set(record?: AlertRecord) {
      current.current = record;
      setAlert(record);
    }

    function closeAlert({ invokeActionCallback = false } = {}) {
      const closed = current.current;
      set();
      closed?.onCloseCallback?.();
      if (invokeActionCallback) closed?.actionCallback?.();
    }

    function displayAlert(type: AlertType, options: AlertOptions = {}): CloseThisAlert {
      const { buttonText, showCloseCross = true } = options;
      const isProcessing = type === ALERT_TYPE.PROCESSING;
      const shown: AlertRecord = {
        ...options,
        type,
        isVisible: true,
        buttonText: buttonText || localizeString('global.ok'),
        showButton: !isProcessing,
        showCloseCross: showCloseCross && !isProcessing && type !== ALERT_TYPE.ERROR_V2,
      };
      set(shown);
      return () => {
        if (current.current === shown) closeAlert();
      };
    }

    return {
      displayAlert,
      closeAlert,
      clearAlert(shown) {
        if (current.current !== shown) return false;
        set();
        return true;
      },
      displayNoInternetAlert: (onCloseCallback) =>
        displayAlert(ALERT_TYPE.ERROR, {
          header: localizeString('global.whoops'),
          message: localizeString('global.errorNoResponse'),
          onCloseCallback,
        }),
      displayActivateEmailAlert: (onCloseCallback) =>
        displayAlert(ALERT_TYPE.ACTIVATE_EMAIL, { onCloseCallback }),
      displayNoConnectionAlert: (isMember, onShowQrCode) =>
        displayAlert(ALERT_TYPE.NO_NETWORK, {
          header: localizeString('global.noNetworkTitle'),
          message: localizeString('global.noNetworkBody'),
          buttonText: localizeString('global.noNetworkButton'),
          closeButtonText: isMember ? localizeString('global.noNetworkQRCodeButton') : undefined,
          showCloseCross: false,
          actionCallback: onShowQrCode,
        }),
      displayHomeInfoAlert: (onCloseCallback) =>
        displayAlert(ALERT_TYPE.HOMESCREEN_STARTUP, { onCloseCallback }),
      displayEmailSentAlert: (email, onCloseCallback) =>
        displayAlert(ALERT_TYPE.EMAIL_SENT, {
          header: localizeString('global.emailSentHeader'),
          message: localizeString('global.emailSentBody', { email }),
          buttonText: localizeString('global.emailSentButton'),
          showCloseCross: false,
          onCloseCallback,
        }),
      showQRcodeModal() {
        afterClosing.current ??= current.current?.actionCallback;
        set();
      },
    };
  });

  return <AlertContext value={{ alert, ...functions }}>{children}</AlertContext>;
}
