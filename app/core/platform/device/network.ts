import NetInfo, { NetInfoStateType } from '@react-native-community/netinfo';
import type { NetInfoState } from '@react-native-community/netinfo';

import { platformName } from '#/core/platform/app/platformName';

/** The state of the device's network. */
export type NetworkState = Pick<NetInfoState, 'type' | 'isInternetReachable' | 'details'> & {
  isConnected: boolean;
};

export const network = {
  /** Calls back with the current state and at every change; returns a function that stops this. */
  onChange(listener: (state: NetworkState) => void): () => void {
    let told: string | undefined;
    return NetInfo.addEventListener((state) => {
      // Android first answers "unknown", and reports the real state a moment later.
      if (platformName === 'android' && state.type === NetInfoStateType.unknown) return;
      const isConnected = state.isConnected ?? false;
      // iPhones and browsers report a connection at once, and then check whether the internet can
      // be reached. Until that check ends, a connection counts as reaching it.
      const isInternetReachable = state.isInternetReachable ?? isConnected;
      const next = { ...state, isConnected, isInternetReachable };
      // The package reports each state at least twice.
      const text = JSON.stringify(next);
      if (text === told) return;
      told = text;
      listener(next);
    });
  },
};
