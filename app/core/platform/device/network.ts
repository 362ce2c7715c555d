import NetInfo, { NetInfoStateType } from '@react-native-community/netinfo';
import type { NetInfoState } from '@react-native-community/netinfo';

import { platformName } from '#/core/platform/app/platformName';

/** What the device tells of its network. */
export type NetworkState = Pick<NetInfoState, 'type' | 'isInternetReachable' | 'details'> & {
  isConnected: boolean;
};

export const network = {
  /** Calls back with the present state and at every change; the result ends that. */
  onChange(listener: (state: NetworkState) => void): () => void {
    let told: string | undefined;
    return NetInfo.addEventListener((state) => {
      // Android answers "offline" before it has looked, and tells a moment later what it found.
      if (platformName === 'android' && state.type === NetInfoStateType.unknown) return;
      const isConnected = state.isConnected ?? false;
      // iPhones and browsers answer at once but then ask a server, and are believed until that has ended.
      const isInternetReachable = state.isInternetReachable ?? isConnected;
      const next = { ...state, isConnected, isInternetReachable };
      // The package tells each state at least twice.
      const text = JSON.stringify(next);
      if (text === told) return;
      told = text;
      listener(next);
    });
  },
};
