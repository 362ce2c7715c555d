import { act, fireEvent, renderHook, screen } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { UserContext } from '#/core/member/UserProvider';
import { appState } from '#/core/platform/device/appState';
import type { AppStateName } from '#/core/platform/device/appState';
import { keyValueStorage } from '#/core/platform/storage/keyValueStorage';
import { RestClient } from '#/core/rest/RestClient';
import { AlertProvider, useAlert } from '#/providers/AlertProvider';
import { AlertHost } from '#/screens/alerts/AlertHost';

const LIMIT = 'Email limit reached. Please try again in a few minutes.';
const SENT = 'Verification email sent';

const member = { externaluserid: '1', email: 'ada@example.com', checkEmail: false };
const fetchUser = jest.fn();
const send = jest.fn();
const appListeners = new Set<(state: AppStateName) => void>();

function AppWithAlerts({ children }: PropsWithChildren) {
  return (
    <UserContext value={{ user: member, fetchUser }}>
      <AlertProvider>
        <AlertHost />
        {children}
      </AlertProvider>
    </UserContext>
  );
}

const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

const changeAppState = (state: AppStateName) =>
  act(() => appListeners.forEach((listener) => listener(state)));

async function press(name: string) {
  fireEvent.press(screen.getByText(name));
  await pass(0);
}

/** Gives the function that opens the prompt. */
function startApp() {
  const { result } = renderHook(useAlert, { wrapper: AppWithAlerts });
  return async (onClose?: () => void) => {
    act(() => result.current.displayActivateEmailAlert(onClose));
    await pass(0);
  };
}

beforeEach(async () => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  send.mockReturnValue(200);
  // The app has its access token from the start.
  RestClient.httpInstance.defaults.headers.common.auth = 'token';
  RestClient.httpInstance.defaults.adapter = async (config) => {
    const status = send(config.url, config.data);
    const data = status === 200 ? {} : { error: true };
    return { config, data, status, statusText: '', headers: {} };
  };
  jest.spyOn(appState, 'onChange').mockImplementation((listener) => {
    appListeners.add(listener);
    return () => appListeners.delete(listener);
  });
  await keyValueStorage.removeItem('firstLoginRequest');
});
afterEach(() => jest.useRealTimers());

test('sends one e-mail, however often it is asked, and the next after a minute', async () => {
  const openPrompt = startApp();
  await openPrompt();
  fireEvent.press(screen.getByText('Resend email'));
  await press('Resend email');
  expect(send.mock.calls).toEqual([['/members/activation', '{"email":"ada@example.com"}']]);
  expect(screen.getByText(SENT)).toBeOnTheScreen();

  await press('OK');
  await openPrompt();
  await press('Resend email');
  expect(screen.getByText(LIMIT)).toBeOnTheScreen();

  await pass(60);
  expect(screen.queryByText(LIMIT)).toBeNull();
  await press('Resend email');
  expect(send).toHaveBeenCalledTimes(2);
});

test('a registration counts as the first e-mail', async () => {
  await keyValueStorage.setItem('firstLoginRequest', 'true');
  await startApp()();
  await press('Resend email');
  await pass(59);
  expect(screen.getByText(LIMIT)).toBeOnTheScreen();
  expect(send).not.toHaveBeenCalled();
});

test('the minute goes on while the customer looks for the e-mail in another app', async () => {
  await keyValueStorage.setItem('firstLoginRequest', 'true');
  await startApp()();
  await pass(20);
  changeAppState('background');
  await pass(30);
  changeAppState('active');
  await press('Resend email');
  expect(screen.getByText(LIMIT)).toBeOnTheScreen();

  changeAppState('background');
  await pass(11);
  changeAppState('active');
  await pass(0);
  expect(screen.queryByText(LIMIT)).toBeNull();
  await press('Resend email');
  expect(send).toHaveBeenCalledTimes(1);
});

test('a failure is told, and the member can ask again at once', async () => {
  send.mockReturnValueOnce(500);
  await startApp()();
  await press('Resend email');
  expect(screen.getByText('Oops, something went wrong. Please try again.')).toBeOnTheScreen();
  expect(screen.queryByText(SENT)).toBeNull();
  await press('Resend email');
  expect(screen.getByText(SENT)).toBeOnTheScreen();
});

test('closing looks whether the address is confirmed by now, and goes on', async () => {
  const goOn = jest.fn();
  await startApp()(goOn);
  await press('Continue');
  expect(fetchUser).toHaveBeenCalledWith(member);
  expect(goOn).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Continue')).toBeNull();
});
