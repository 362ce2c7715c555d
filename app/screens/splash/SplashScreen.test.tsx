import { act, render, screen } from '@testing-library/react-native';

import { network } from '#/core/platform/device/network';
import type { NetworkState } from '#/core/platform/device/network';
import { delay } from '#/core/time/delay';
import { AlertProvider } from '#/providers/AlertProvider';
import { NetworkConnectionProvider } from '#/providers/NetworkConnectionProvider';
import { SplashScreen } from '#/screens/splash/SplashScreen';

test.each([
  ['not yet known', true, null, false],
  ['known', true, true, false],
  ['known to fail', true, false, true],
  ['known to be switched off', false, false, true],
])('a connection that is %s', async (_, isConnected, isInternetReachable, isNoticeShown) => {
  jest.spyOn(network, 'onChange').mockImplementation((listener) => {
    listener({ isConnected, isInternetReachable } as NetworkState);
    return () => {};
  });
  render(<SplashScreen />, {
    wrapper: ({ children }) => (
      <AlertProvider>
        <NetworkConnectionProvider>{children}</NetworkConnectionProvider>
      </AlertProvider>
    ),
  });
  await act(() => delay(50));
  expect(screen.queryByText(/connection issues/i) !== null).toBe(isNoticeShown);
});
