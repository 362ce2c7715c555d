import { createContext, useContext, useEffect, useRef, useState } from 'react';
import type { PropsWithChildren } from 'react';

import { localizeString } from '#/core/texts/localizeString';
import { partition } from '#/core/utils/partition';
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
  /** It stays until it is closed, while others wait. */
  comesFirst?: boolean;
  onCloseCallback?: () => void;
  /** The action of the alert's main button. */
  actionCallback?: () => void;
};

type AlertOptions = Omit<AlertRecord, 'type' | 'isVisible' | 'showButton'>;

type ClosingOptions = {
  /** By default the one that shows. */
  alert?: AlertRecord;
  invokeActionCallback?: boolean;
};

/** Closes the alert of a `displayAlert`, even if it still waits; does nothing if it has gone. */
type CloseThisAlert = () => void;

export type AlertContextValue = {
  alert?: AlertRecord;
  displayAlert: (type: AlertType, options?: AlertOptions) => CloseThisAlert;
  /** Closes an alert and calls its `onCloseCallback`, then its `actionCallback` if asked to. */
  closeAlert: (options?: ClosingOptions) => void;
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

/** Adds an alert to those that follow in turn; the first one shows. */
function enqueue(alerts: AlertRecord[], added: AlertRecord): AlertRecord[] {
  const [first, others] = partition(alerts, ({ comesFirst }) => comesFirst);
  if (added.comesFirst) return [...first, added, ...others];
  // Callers leave it to the next alert to end their notice to wait.
  const isNews = ({ type }: AlertRecord) => type !== ALERT_TYPE.PROCESSING;
  if (first.length === 0) return [added, ...others.slice(1).filter(isNews)];
  return [...first, ...others.filter(isNews), added];
}

/** Holds the app's alerts; only one shows at a time. */
export function AlertProvider({ children }: PropsWithChildren) {
  const [[alert], setAlerts] = useState<AlertRecord[]>([]);
  // Callers may use the functions after a wait, so these read the current alerts from a ref.
  const current = useRef<AlertRecord[]>([]);
  const afterClosing = useRef<() => void>(undefined);

  useEffect(() => {
    const action = afterClosing.current;
    afterClosing.current = undefined;
    action?.();
  }, [alert]);

  const [functions] = useState((): Omit<AlertContextValue, 'alert'> => {
    function set(alerts: AlertRecord[]) {
      current.current = alerts;
      setAlerts(alerts);
    }

    function clearAlert(closed: AlertRecord) {
      if (!current.current.includes(closed)) return false;
      set(current.current.filter((each) => each !== closed));
      return true;
    }

    function closeAlert({ alert: closed, invokeActionCallback }: ClosingOptions = {}) {
      const ended = closed ?? current.current.at(0);
      if (!ended || !clearAlert(ended)) return;
      ended.onCloseCallback?.();
      if (invokeActionCallback) ended.actionCallback?.();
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
      set(enqueue(current.current, shown));
      return () => closeAlert({ alert: shown });
    }

    return {
      displayAlert,
      closeAlert,
      clearAlert,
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
        const shown = current.current.at(0);
        // Two quick presses are one.
        if (!shown || afterClosing.current) return;
        afterClosing.current = shown.actionCallback;
        clearAlert(shown);
      },
    };
  });

  return <AlertContext value={{ alert, ...functions }}>{children}</AlertContext>;
}
