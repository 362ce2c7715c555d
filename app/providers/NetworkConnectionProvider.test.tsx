import { render } from '@testing-library/react-native';

import { UserContext } from '#/core/member/UserProvider';
import { network } from '#/core/platform/device/network';
import { useDeferAlerts } from '#/notices/deferredAlerts';
import { AlertContext } from '#/providers/AlertProvider';
import { AppReadyContext } from '#/providers/AppReadyProvider';
import { NetworkConnectionProvider } from '#/providers/NetworkConnectionProvider';
import { QrModalContext } from '#/providers/QrModalProvider';

function Reward({ hasCode }: { hasCode: boolean }) {
  useDeferAlerts(hasCode);
  return null;
}

test.each([
  ['an open code stays in sight', true, true, false, 0],
  ['so does the one of a reward', false, true, true, 0],
  ['a code that waits for its member’s sign-in covers nothing', true, false, false, 1],
  ['everywhere else the customer is told', false, true, false, 1],
])('when the connection is lost, %s', (_, isVisible, isMember, hasCode, alerts) => {
  // An unknown connection counts as none.
  jest.spyOn(network, 'onChange').mockReturnValue(() => {});
  const displayNoConnectionAlert = jest.fn();
  const user = isMember ? { externaluserid: 'M1001', checkEmail: true } : null;
  render(
    <UserContext value={{ user, fetchUser() {} }}>
      <AppReadyContext value={{ appLoaded: true, setAppLoaded() {} }}>
        <AlertContext value={{ displayNoConnectionAlert } as never}>
          <QrModalContext value={{ isVisible, showQrCode() {}, hideQrCode() {} }}>
            <NetworkConnectionProvider>
              <Reward hasCode={hasCode} />
            </NetworkConnectionProvider>
          </QrModalContext>
        </AlertContext>
      </AppReadyContext>
    </UserContext>,
  );
  expect(displayNoConnectionAlert).toHaveBeenCalledTimes(alerts);
});
