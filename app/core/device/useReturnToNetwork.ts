import { useEffect, useEffectEvent } from 'react';

import { network } from '#/core/platform/device/network';

/** Calls back each time the phone reaches the internet again. */
export function useReturnToNetwork(onReturn: () => void) {
  const notify = useEffectEvent(onReturn);

  useEffect(() => {
    let wasOnline = true;
    return network.onChange(({ isConnected, isInternetReachable }) => {
      const isOnline = isConnected && isInternetReachable === true;
      if (isOnline && !wasOnline) notify();
      wasOnline = isOnline;
    });
  }, []);
}
