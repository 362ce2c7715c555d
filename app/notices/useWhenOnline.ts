import { useLatest } from '#/core/hooks/useLatest';
import { useNetworkConnectionContext } from '#/providers/NetworkConnectionProvider';

/** Runs an action if there is a connection, and otherwise shows the no-network alert. */
export function useWhenOnline() {
  const getConnection = useLatest(useNetworkConnectionContext());

  /** Gives back what the action does, and undefined without a connection. */
  return function whenOnline<Result>(act: () => Result): Result | undefined {
    // eslint-disable-next-line no-restricted-properties -- All others come here.
    const { isConnected, showNoConnectionAlert } = getConnection();
    if (isConnected) return act();
    void showNoConnectionAlert();
    return undefined;
  };
}
