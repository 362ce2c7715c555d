import { useNetworkConnectionContext } from '#/providers/NetworkConnectionProvider';

/** Runs an action if there is a connection, and otherwise shows the no-network alert. */
export function useWhenOnline() {
  const { isConnected, showNoConnectionAlert } = useNetworkConnectionContext();
  return function whenOnline(act: () => void) {
    if (isConnected) act();
    else void showNoConnectionAlert();
  };
}
