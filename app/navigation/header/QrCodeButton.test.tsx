import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createNavigationContainerRef } from '@react-navigation/native';
import { Provider } from 'react-redux';

import { ConfigContext } from '#/core/config/ConfigProvider';
import { store } from '#/core/globalStore/store';
import { UserProvider } from '#/core/member/UserProvider';
import { userSlice } from '#/core/member/userSlice';
import { ScreenNames } from '#/core/ScreenNames';
import { makeScreenOptions } from '#/navigation/header/makeScreenOptions';
import { QR_CODE_BUTTON_TEST_ID, QrCodeButton } from '#/navigation/header/QrCodeButton';
import { AlertContext } from '#/providers/AlertProvider';
import { NetworkConnectionContext } from '#/providers/NetworkConnectionProvider';
import { QrModalContext } from '#/providers/QrModalProvider';
import { OnScreen } from '#/stories/OnScreen';

import { syncedConfig } from '../../../jest/syncedConfig';

const showQrCode = jest.fn();
const showNoConnectionAlert = jest.fn(async () => {});
const displayActivateEmailAlert = jest.fn();
const answers = { showQrCode, showNoConnectionAlert, displayActivateEmailAlert };

beforeEach(jest.clearAllMocks);
afterEach(() => void act(() => void store.dispatch(userSlice.logout())));

function renderButton(isConnected = true, loyalty = 'true') {
  const container = createNavigationContainerRef();
  render(
    <Provider store={store}>
      <ConfigContext value={syncedConfig({}, { loyalty })}>
        <UserProvider>
          <AlertContext value={{ displayActivateEmailAlert } as never}>
            <QrModalContext value={{ isVisible: false, showQrCode, hideQrCode() {} }}>
              <NetworkConnectionContext
                value={{
                  isConnected,
                  checkIfIsConnected: () => isConnected,
                  showNoConnectionAlert,
                }}
              >
                <OnScreen container={container as never}>
                  <QrCodeButton />
                </OnScreen>
              </NetworkConnectionContext>
            </QrModalContext>
          </AlertContext>
        </UserProvider>
      </ConfigContext>
    </Provider>,
  );
  return container;
}

test.each([
  ['a member', true, true, 'showQrCode'],
  ['a member without a connection', true, false, 'showQrCode'],
  ['a member with an unconfirmed address', false, true, 'displayActivateEmailAlert'],
  ['a guest without a connection', undefined, false, 'showNoConnectionAlert'],
] as const)('a press by %s', (_, checkEmail, isConnected, expected) => {
  if (checkEmail !== undefined) {
    store.dispatch(userSlice.setUser({ externaluserid: 'M1001', checkEmail }));
  }
  renderButton(isConnected);
  fireEvent.press(screen.getByTestId(QR_CODE_BUTTON_TEST_ID));
  const called = Object.entries(answers).filter(([, answer]) => answer.mock.calls.length > 0);
  expect(called.map(([name]) => name)).toEqual([expected]);
});

test('a guest signs in first, and then sees the code', () => {
  const container = renderButton();
  fireEvent.press(screen.getByTestId(QR_CODE_BUTTON_TEST_ID));
  expect(container.getCurrentRoute()).toMatchObject({
    name: ScreenNames.signUp,
    params: { goBack: true, onLoginComplete: showQrCode },
  });
  expect(showQrCode).not.toHaveBeenCalled();
});

test('without loyalty there is no button', () => {
  renderButton(true, 'false');
  expect(screen.queryByTestId(QR_CODE_BUTTON_TEST_ID)).toBeNull();
});

test('a screen can replace the button', () => {
  const headerRight = () => null;
  expect(makeScreenOptions({ headerRight })()).toMatchObject({ headerRight });
});
