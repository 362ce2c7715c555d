import { NetInfoStateType } from '@react-native-community/netinfo';
import { act } from '@testing-library/react-native/pure';

import { network } from '#/core/platform/device/network';

/**
 * Stands in for the phone's network: returns a function that loses the connection and regains it.
 */
export function dropConnection() {
  const onChange = jest.spyOn(network, 'onChange').mockReturnValue(() => {});
  const tell = (isConnected: boolean) =>
    onChange.mock.calls.forEach(([listen]) =>
      listen({
        type: NetInfoStateType.other,
        isConnected,
        isInternetReachable: isConnected,
        details: null,
      }),
    );

  return function loseAndReconnect() {
    return act(async () => [false, true].forEach(tell));
  };
}
