import { createContext, useContext, useEffect, useState } from 'react';
import type { PropsWithChildren } from 'react';

import { network } from '#/core/platform/network';

type NetworkConnectionContextValue = {
  /** The phone is connected and reaches the internet. */
  isConnected: boolean;
  /** Whether the internet can be reached; nothing while that is not yet known. */
  checkIfIsConnected: () => boolean | null | undefined;
  showNoConnectionAlert: () => Promise<void>;
};

export const NetworkConnectionContext = createContext<NetworkConnectionContextValue>({
  isConnected: true,
  checkIfIsConnected: () => undefined,
  async showNoConnectionAlert() {},
});

export const useNetworkConnectionContext = () => useContext(NetworkConnectionContext);

/** Tells the screens whether the phone is online. */
export function NetworkConnectionProvider({ children }: PropsWithChildren) {
  const [isConnected, setConnected] = useState(true);
  useEffect(() => network.onChange((state) => setConnected(state.isConnected)), []);

  const value = {
    isConnected,
    checkIfIsConnected: () => isConnected,
    async showNoConnectionAlert() {},
  };
  return <NetworkConnectionContext value={value}>{children}</NetworkConnectionContext>;
}
