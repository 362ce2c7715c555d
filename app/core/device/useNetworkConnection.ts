import { useEffect, useState } from 'react';

import { network } from '#/core/platform/device/network';
import type { NetworkState } from '#/core/platform/device/network';

/** The phone's connection. It counts as none until the internet is known to be reachable. */
export function useNetworkConnection() {
  const [netInfo, setNetInfo] = useState<NetworkState>();
  useEffect(() => network.onChange(setNetInfo), []);

  return {
    isConnected: Boolean(netInfo?.isConnected && netInfo.isInternetReachable),
    checkIfIsConnected: () => netInfo?.isInternetReachable,
    netInfo,
  };
}
