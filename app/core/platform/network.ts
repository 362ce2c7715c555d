import NetInfo from '@react-native-community/netinfo';
import type { NetInfoState } from '@react-native-community/netinfo';

/** What the phone tells of its network. */
export type NetworkState = Pick<NetInfoState, 'type' | 'isInternetReachable' | 'details'> & {
  isConnected: boolean;
};

export const network = {
  /** Calls back with the present state and at every change; the result ends that. */
  onChange(listener: (state: NetworkState) => void): () => void {
    return NetInfo.addEventListener((state) =>
      listener({ ...state, isConnected: state.isConnected ?? false }),
    );
  },
};
