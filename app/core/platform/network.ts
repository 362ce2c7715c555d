import NetInfo from '@react-native-community/netinfo';

export type NetworkState = { isConnected: boolean };

export const network = {
  /** Calls back with the present state and at every change; the result ends that. */
  onChange(listener: (state: NetworkState) => void): () => void {
    return NetInfo.addEventListener((state) =>
      listener({ isConnected: state.isConnected ?? false }),
    );
  },
};
