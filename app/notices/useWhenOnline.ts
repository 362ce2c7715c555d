import { useNetworkConnectionContext } from '#/providers/NetworkConnectionProvider';

/** Does what a press asks for, or tells the customer that there is no connection for it. */
export function useWhenOnline() {
  const { isConnected, showNoConnectionAlert } = useNetworkConnectionContext();
  return function whenOnline(act: () => void) {
    if (isConnected) act();
    else void showNoConnectionAlert();
  };
}
