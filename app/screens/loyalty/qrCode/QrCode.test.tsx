import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { ConfigContext } from '#/core/config/ConfigProvider';
import { EnvUtils } from '#/core/config/EnvUtils';
import { store } from '#/core/globalStore/store';
import { UserProvider } from '#/core/member/UserProvider';
import { logout } from '#/core/member/userSlice';
import { httpInstance } from '#/core/rest/RestClient';
import { restGet } from '#/core/rest/restRequest';
import { delay } from '#/core/utils/delay';
import { QrCodeProvider } from '#/loyalty/QrCodeProvider';
import { useQrCodeStore } from '#/loyalty/qrCodeStore';
import { NetworkConnectionContext } from '#/providers/NetworkConnectionProvider';
import { QrCode } from '#/screens/loyalty/qrCode/QrCode';

import { signIn } from '../../../../jest/signIn';
import { syncedConfig } from '../../../../jest/syncedConfig';
import type { Sandbox } from '../../../../sandbox/sandbox';
import { startSandbox } from '../../../../sandbox/testServer';

const MEMBERS = '/dev/api/v3/members';
const HALF_AN_HOUR = 30 * 60_000;

let sandbox: Sandbox;

beforeAll(async () => {
  sandbox = await startSandbox();
  EnvUtils.updateSettings({ baseAPIUrlv3: `${sandbox.origin}/dev/api/v3` });
  httpInstance.defaults.baseURL = `${sandbox.origin}/dev/api/v1`;
  await restGet('/ping');
});
beforeEach(() => {
  sandbox.control.reset();
  useQrCodeStore.getState().clear();
});
afterEach(() => void act(() => void store.dispatch(logout())));
afterAll(() => sandbox.close());

const app = ({ isConnected = true, qrCodeRefresh = 'true' }) => (
  <Provider store={store}>
    <ConfigContext value={syncedConfig({}, { qrCodeRefresh })}>
      <UserProvider>
        <NetworkConnectionContext
          value={{
            isConnected,
            checkIfIsConnected: () => isConnected,
            async showNoConnectionAlert() {},
          }}
        >
          <QrCodeProvider>
            <QrCode description="Scan me" />
          </QrCodeProvider>
        </NetworkConnectionContext>
      </UserProvider>
    </ConfigContext>
  </Provider>
);

const keepCode = (userId: string, left: number) =>
  useQrCodeStore.setState({
    qrCodeData: { userId, qrCode: 'kept', id: 7654, timestamp: Date.now() + left - HALF_AN_HOUR },
  });

const requests = () => sandbox.control.requests(MEMBERS).length;

test('a kept code serves without a request, and is replaced when it runs out', async () => {
  await signIn(sandbox);
  keepCode('M1001', 2500);
  render(app({}));
  expect(screen.getByText('7 654')).toBeVisible();
  await act(() => delay(500));
  expect(requests()).toBe(0);

  expect(await screen.findByText('1 0000 0000 0001')).toBeVisible();
  expect(screen.getByText(/expiring in (30:00|29:5\d)/)).toBeVisible();
  expect(requests()).toBe(1);
});

test('offline the code of somebody else stays hidden; back online one’s own comes', async () => {
  keepCode('M1001', HALF_AN_HOUR);
  await signIn(sandbox, 1);
  render(app({ isConnected: false }));
  expect(screen.getByText('Please check your connection and try again.')).toBeVisible();
  expect(requests()).toBe(0);

  screen.rerender(app({}));
  expect(await screen.findByText('1 0000 0000 0001')).toBeVisible();
});

test('a code that never runs out serves offline, too', async () => {
  await signIn(sandbox);
  render(app({ isConnected: false, qrCodeRefresh: 'false' }));
  expect(screen.getByText('M 1001')).toBeVisible();
  expect(screen.queryByText(/expir/i)).toBeNull();
});

test('after a failure it is asked again only by a press', async () => {
  await signIn(sandbox);
  sandbox.control.addFault({ path: MEMBERS, answer: { status: 500 } });
  render(app({}));
  const button = await screen.findByText('Refresh QR code');
  await act(() => delay(300));
  expect(requests()).toBe(1);

  fireEvent.press(button);
  expect(screen.getByText('PLEASE WAIT...')).toBeVisible();
  expect(await screen.findByText('1 0000 0000 0001')).toBeVisible();
  expect(requests()).toBe(2);
});
