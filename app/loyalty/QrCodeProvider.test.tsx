import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { store } from '#/core/globalStore/store';
import { userSlice } from '#/core/member/userSlice';
import { calculateExpiryDateTime, useQrCode } from '#/loyalty/QrCodeProvider';
import { useQrCodeStore } from '#/loyalty/qrCodeStore';

import { QrCodeApp, qrCodeService } from '../../jest/qrCodeApp';
import { signIn } from '../../jest/signIn';

const service = qrCodeService();

function startApp(qrCodeRefresh?: string) {
  const wrapper = ({ children }: PropsWithChildren) => (
    <QrCodeApp qrCodeRefresh={qrCodeRefresh}>{children}</QrCodeApp>
  );
  return renderHook(useQrCode, { wrapper }).result;
}

test('a code serves only the member it was issued for, until it is replaced', async () => {
  await signIn(service.sandbox);
  const code = startApp();
  await act(() => code.current.refresh());
  await act(() => code.current.refresh());
  expect(code.current.qrCodeData).toMatchObject({ qrCode: 'VEXA-M1001-1', id: 1000000000001 });
  expect(service.countRequests()).toBe(1);

  await signIn(service.sandbox, 1);
  expect(code.current).toMatchObject({ qrCodeData: null, qrCodeExpiryDateTime: null });
  await act(() => code.current.refresh());
  expect(code.current.qrCodeData).toMatchObject({ qrCode: 'VEXA-M1002-2' });

  act(() => void store.dispatch(userSlice.logout()));
  await act(() => code.current.refresh());
  expect(useQrCodeStore.getState().qrCodeData).toBeNull();
});

test('a failure leaves the last code, and is gone with its member', async () => {
  await signIn(service.sandbox);
  const code = startApp();
  await act(() => code.current.refresh());
  service.refuse({ status: 500 });
  await act(() => code.current.refresh(true));
  expect(code.current).toMatchObject({
    hasError: true,
    isLoading: false,
    qrCodeData: { qrCode: 'VEXA-M1001-1' },
  });

  await signIn(service.sandbox, 1);
  expect(code.current.hasError).toBe(false);
  act(() => void store.dispatch(userSlice.logout()));
  await signIn(service.sandbox);
  expect(code.current.hasError).toBe(false);
});

test.each([
  ['the app', 'false', 0],
  ['the service', 'true', 1],
])('with the refresh off in %s the member’s own record has the code', async (_, feature, asked) => {
  service.refuse({ status: 400, body: { message: '400.refreshQrCodeDisable' } });
  const { qrCode, externaluserid } = await signIn(service.sandbox);
  const code = startApp(feature);
  await act(() => code.current.refresh());
  await act(() => code.current.refresh(true));
  expect(code.current).toMatchObject({
    qrCodeData: { qrCode, id: externaluserid },
    qrCodeExpiryDateTime: null,
    hasError: false,
  });
  expect(service.countRequests()).toBe(asked);
});

const MINUTE = 60_000;

test.each([
  ['from its arrival on a clock that is fast', 10, 15 * MINUTE, 25 * MINUTE],
  ['from its arrival on a clock that is slow', 10, -40 * MINUTE, -30 * MINUTE],
  ['for half an hour by default', 0, 0, 30 * MINUTE],
])('a code counts %s', (_, minutes, receivedAt, expiry) => {
  const data = { userId: 'M1001', qrCode: 'x', id: 1, timestamp: 0, receivedAt };
  expect(calculateExpiryDateTime(data, minutes)).toBe(expiry);
});
