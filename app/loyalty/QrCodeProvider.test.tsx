import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';

import { ConfigContext } from '#/core/config/ConfigProvider';
import { EnvUtils } from '#/core/config/EnvUtils';
import { store } from '#/core/globalStore/store';
import { UserProvider } from '#/core/member/UserProvider';
import { logout } from '#/core/member/userSlice';
import { httpInstance } from '#/core/rest/RestClient';
import { restGet } from '#/core/rest/restRequest';
import { calculateExpiryDateTime, QrCodeProvider, useQrCode } from '#/loyalty/QrCodeProvider';
import { useQrCodeStore } from '#/loyalty/qrCodeStore';

import { syncedConfig } from '../../jest/syncedConfig';
import { signIn } from '../../jest/signIn';
import type { Fault } from '../../sandbox/control';
import type { Sandbox } from '../../sandbox/sandbox';
import { startSandbox } from '../../sandbox/testServer';

const MEMBERS = '/dev/api/v3/members';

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

function startApp(qrCodeRefresh = 'true') {
  const wrapper = ({ children }: PropsWithChildren) => (
    <Provider store={store}>
      <ConfigContext value={syncedConfig({}, { qrCodeRefresh })}>
        <UserProvider>
          <QrCodeProvider>{children}</QrCodeProvider>
        </UserProvider>
      </ConfigContext>
    </Provider>
  );
  return renderHook(useQrCode, { wrapper }).result;
}

const requests = () => sandbox.control.requests(MEMBERS).length;
const refuse = (answer: Fault['answer']) => sandbox.control.addFault({ path: MEMBERS, answer });

test('a code serves only the member it was issued for, until it is replaced', async () => {
  await signIn(sandbox);
  const code = startApp();
  await act(() => code.current.refresh());
  await act(() => code.current.refresh());
  expect(code.current.qrCodeData).toMatchObject({ qrCode: 'VEXA-M1001-1', id: 1000000000001 });
  expect(requests()).toBe(1);

  await signIn(sandbox, 1);
  expect(code.current).toMatchObject({ qrCodeData: null, qrCodeExpiryDateTime: null });
  await act(() => code.current.refresh());
  expect(code.current.qrCodeData).toMatchObject({ qrCode: 'VEXA-M1002-2' });

  act(() => void store.dispatch(logout()));
  await act(() => code.current.refresh());
  expect(useQrCodeStore.getState().qrCodeData).toBeNull();
});

test('a failure leaves the last code, and is gone with its member', async () => {
  await signIn(sandbox);
  const code = startApp();
  await act(() => code.current.refresh());
  refuse({ status: 500 });
  await act(() => code.current.refresh(true));
  expect(code.current).toMatchObject({
    hasError: true,
    isLoading: false,
    qrCodeData: { qrCode: 'VEXA-M1001-1' },
  });

  await signIn(sandbox, 1);
  expect(code.current.hasError).toBe(false);
  act(() => void store.dispatch(logout()));
  await signIn(sandbox);
  expect(code.current.hasError).toBe(false);
});

test.each([
  ['the app', 'false', 0],
  ['the service', 'true', 1],
])('with the refresh off in %s the member’s own record has the code', async (_, feature, asked) => {
  refuse({ status: 400, body: { message: '400.refreshQrCodeDisable' } });
  const { qrCode, externaluserid } = await signIn(sandbox);
  const code = startApp(feature);
  await act(() => code.current.refresh());
  await act(() => code.current.refresh(true));
  expect(code.current).toMatchObject({
    qrCodeData: { qrCode, id: externaluserid },
    qrCodeExpiryDateTime: null,
    hasError: false,
  });
  expect(requests()).toBe(asked);
});

const MINUTE = 60_000;

test.each([
  ['from its issue', 10, 5 * MINUTE, 10 * MINUTE],
  ['from its arrival, when the phone’s clock says that it is over', 10, 15 * MINUTE, 25 * MINUTE],
  ['for half an hour by default', 0, 0, 30 * MINUTE],
])('a code counts %s', (_, minutes, receivedAt, expiry) => {
  const data = { userId: 'M1001', qrCode: 'x', id: 1, timestamp: 0, receivedAt };
  expect(calculateExpiryDateTime(data, minutes)).toBe(expiry);
});
