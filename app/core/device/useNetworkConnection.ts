import { useEffect, useState } from 'react';

import { network } from '#/core/platform/device/network';
import type { NetworkState } from '#/core/platform/device/network';

/**
 * The phone's connection. While it isn't known whether the internet can be reached, it counts as
 * none.
 */
export function useNetworkConnection() {
  const [netInfo, setNetInfo] = useState<NetworkState>();
  useEffect(() => network.onChange(setNetInfo), []);

  return {
    isConnected: Boolean(netInfo?.isConnected && netInfo.isInternetReachable),
    checkIfIsConnected: () => netInfo?.isInternetReachable,
    netInfo,
  };
}
