import { act } from '@testing-library/react-native/pure';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';

import { ConfigContext } from '#/core/config/ConfigProvider';
import { store } from '#/core/globalStore/store';
import { UserProvider } from '#/core/member/UserProvider';
import { userSlice } from '#/core/member/userSlice';
import { restGet } from '#/core/rest/restRequest';
import { QrCodeProvider } from '#/loyalty/QrCodeProvider';
import { useQrCodeStore } from '#/loyalty/qrCodeStore';

import type { Fault } from '../sandbox/control';
import { openServices } from './openServices';
import { syncedConfig } from './syncedConfig';

const MEMBERS = '/dev/api/v3/members';

/** The service that issues the codes, for all tests of a file; each begins as a guest. */
export function qrCodeService() {
  const sandbox = openServices();

  beforeAll(() => restGet('/ping'));
  beforeEach(() => useQrCodeStore.getState().clear());
  afterEach(() => void act(() => void store.dispatch(userSlice.logout())));

  return {
    sandbox,
    countRequests: () => sandbox.control.requests(MEMBERS).length,
    /** Answers the next request like this. */
    refuse: (answer: Fault['answer']) => sandbox.control.addFault({ path: MEMBERS, answer }),
  };
}

/** The providers that the member's code needs. */
export function QrCodeApp({
  qrCodeRefresh = 'true',
  children,
}: PropsWithChildren<{ qrCodeRefresh?: string }>) {
  return (
    <Provider store={store}>
      <ConfigContext value={syncedConfig({}, { qrCodeRefresh })}>
        <UserProvider>
          <QrCodeProvider>{children}</QrCodeProvider>
        </UserProvider>
      </ConfigContext>
    </Provider>
  );
}
