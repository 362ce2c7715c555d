import { createContext, useContext, useEffect, useEffectEvent } from 'react';
import type { PropsWithChildren } from 'react';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useNetworkConnection } from '#/core/device/useNetworkConnection';
import { useUser } from '#/core/member/UserProvider';
import { areAlertsDeferred } from '#/notices/deferredAlerts';
import { useAlert } from '#/providers/AlertProvider';
import { useAppReadyContext } from '#/providers/AppReadyProvider';
import { useQrModalContext } from '#/providers/QrModalProvider';
import { ALERT_TYPE } from '#/ui-kit/alertTypes';

type NetworkConnectionContextValue = {
  /** The phone is connected and reaches the internet. */
  isConnected: boolean;
  /** Whether the internet can be reached; undefined or null while that is unknown. */
  checkIfIsConnected: () => boolean | null | undefined;
  showNoConnectionAlert: () => Promise<void>;
};

export const NetworkConnectionContext = createContext<NetworkConnectionContextValue>({
  isConnected: true,
  checkIfIsConnected: () => undefined,
  async showNoConnectionAlert() {},
});

export const useNetworkConnectionContext = () => useContext(NetworkConnectionContext);

/** Shows an alert while the phone is offline, and tells the screens about the connection. */
export function NetworkConnectionProvider({ children }: PropsWithChildren) {
  const { isConnected, checkIfIsConnected } = useNetworkConnection();
  const { appLoaded } = useAppReadyContext();
  const { alert, closeAlert, displayNoConnectionAlert } = useAlert();
  const { isVisible: isQrCodeAsked, showQrCode } = useQrModalContext();
  const { trackEvent } = useEventTracker();
  const { user } = useUser();

  async function showNoConnectionAlert() {
    displayNoConnectionAlert(user !== null, showQrCode);
    trackEvent(events.no_network);
  }

  const followConnection = useEffectEvent(() => {
    if (isConnected) {
      if (alert?.type === ALERT_TYPE.NO_NETWORK) closeAlert();
      return;
    }
    // No alert covers the QR code or the result of a payment.
    const isQrCodeOpen = isQrCodeAsked && user?.checkEmail === true;
    if (!isQrCodeOpen && !areAlertsDeferred()) void showNoConnectionAlert();
  });
  const mustWait = alert?.comesFirst ?? false;
  useEffect(() => {
    if (appLoaded && !mustWait) followConnection();
  }, [isConnected, appLoaded, mustWait]);

  return (
    <NetworkConnectionContext value={{ isConnected, checkIfIsConnected, showNoConnectionAlert }}>
      {children}
    </NetworkConnectionContext>
  );
}
