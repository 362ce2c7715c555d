import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { delay } from '#/core/time/delay';
import { useQrCodeStore } from '#/loyalty/qrCodeStore';
import { NetworkConnectionContext } from '#/providers/NetworkConnectionProvider';
import { QrCode } from '#/screens/loyalty/qrCode/QrCode';

import { QrCodeApp, qrCodeService } from '../../../../jest/qrCodeApp';
import { signIn } from '../../../../jest/signIn';

const HALF_AN_HOUR = 30 * 60_000;

const service = qrCodeService();

const app = ({ isConnected = true, qrCodeRefresh = 'true' }) => (
  <NetworkConnectionContext
    value={{ isConnected, checkIfIsConnected: () => isConnected, async showNoConnectionAlert() {} }}
  >
    <QrCodeApp qrCodeRefresh={qrCodeRefresh}>
      <QrCode description="Scan me" />
    </QrCodeApp>
  </NetworkConnectionContext>
);

const keepCode = (userId: string, left: number) =>
  useQrCodeStore.setState({
    qrCodeData: { userId, qrCode: 'kept', id: 7654, timestamp: Date.now() + left - HALF_AN_HOUR },
  });

test('a kept code serves without a request, and is replaced when it runs out', async () => {
  await signIn(service.sandbox);
  keepCode('M1001', 2500);
  render(app({}));
  expect(screen.getByText('7 654')).toBeVisible();
  await act(() => delay(500));
  expect(service.countRequests()).toBe(0);

  expect(await screen.findByText('1 0000 0000 0001')).toBeVisible();
  expect(screen.getByText(/expiring in (30:00|29:5\d)/)).toBeVisible();
  expect(service.countRequests()).toBe(1);
});

test('offline, another member’s code stays hidden; back online, the member’s own shows', async () => {
  keepCode('M1001', HALF_AN_HOUR);
  await signIn(service.sandbox, 1);
  render(app({ isConnected: false }));
  expect(screen.getByText('Please check your connection and try again.')).toBeVisible();
  expect(service.countRequests()).toBe(0);

  screen.rerender(app({}));
  expect(await screen.findByText('1 0000 0000 0001')).toBeVisible();
});

test('a code that never runs out serves offline, too', async () => {
  await signIn(service.sandbox);
  render(app({ isConnected: false, qrCodeRefresh: 'false' }));
  expect(screen.getByText('M 1001')).toBeVisible();
  expect(screen.queryByText(/expir/i)).toBeNull();
});

test('after a failure it is asked again only by a press', async () => {
  await signIn(service.sandbox);
  service.refuse({ status: 500 });
  render(app({}));
  const button = await screen.findByText('Refresh QR code');
  await act(() => delay(300));
  expect(service.countRequests()).toBe(1);

  fireEvent.press(button);
  expect(screen.getByText('PLEASE WAIT...')).toBeVisible();
  expect(await screen.findByText('1 0000 0000 0001')).toBeVisible();
  expect(service.countRequests()).toBe(2);
});
