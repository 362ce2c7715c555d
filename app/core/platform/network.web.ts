import NetInfo from '@react-native-community/netinfo';

import type { NetworkState } from './network';

export const network = {
  onChange: (listener: (state: NetworkState) => void): (() => void) =>
    NetInfo.addEventListener((state) => {
      const isConnected = state.isConnected ?? false;
      // A browser answers at once but then asks the server, and is believed until that has ended.
      const isInternetReachable = state.isInternetReachable ?? isConnected;
      listener({ ...state, isConnected, isInternetReachable });
    }),
};
