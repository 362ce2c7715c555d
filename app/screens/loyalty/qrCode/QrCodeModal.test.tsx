import { act, render, screen } from '@testing-library/react-native';

import { createEventTracking } from '#/core/analytics/createEventTracking';
import { events } from '#/core/analytics/events';
import { EventTrackingContext } from '#/core/analytics/EventTrackingProvider';
import { UserContext } from '#/core/member/UserProvider';
import type { UserRecord } from '#/core/member/userSlice';
import { appState } from '#/core/platform/device/appState';
import type { AppStateName } from '#/core/platform/device/appState';
import { screenBrightness } from '#/core/platform/screen/screenBrightness';
import { QrCodeContext } from '#/loyalty/QrCodeProvider';
import { AlertContext } from '#/providers/AlertProvider';
import { QrModalContext } from '#/providers/QrModalProvider';
import { QrCodeModal } from '#/screens/loyalty/qrCode/QrCodeModal';

jest.mock('#/core/platform/screen/screenBrightness', () => ({
  screenBrightness: {
    read: jest.fn(async () => 0.3),
    raise: jest.fn(async () => {}),
    restore: jest.fn(async () => {}),
  },
}));

const trackEvent = jest.fn(async () => {});
const hideQrCode = jest.fn();
const displayActivateEmailAlert = jest.fn();
const tracking = createEventTracking([{ name: 'test', trackEvent }]);
const code = { qrCodeData: { id: 'M1001' }, qrCodeExpiryDateTime: null, async refresh() {} };

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

const app = (isVisible: boolean, user: UserRecord | null) => (
  <EventTrackingContext value={tracking}>
    <UserContext value={{ user, fetchUser() {} }}>
      <AlertContext value={{ displayActivateEmailAlert } as never}>
        <QrModalContext value={{ isVisible, showQrCode() {}, hideQrCode }}>
          <QrCodeContext value={code as never}>
            <QrCodeModal />
          </QrCodeContext>
        </QrModalContext>
      </AlertContext>
    </UserContext>
  </EventTrackingContext>
);

const settle = () => act(() => jest.advanceTimersByTimeAsync(1000));

test('every opening is bright and counted once', async () => {
  const member = { externaluserid: 'M1001', checkEmail: true };
  render(app(true, member));
  await settle();
  expect(screen.getByText('M 1001')).toBeVisible();
  screen.rerender(app(true, { ...member }));
  await settle();
  screen.rerender(app(false, member));
  await settle();
  expect(screenBrightness.restore).toHaveBeenCalledWith(0.3);
  screen.rerender(app(true, member));
  await settle();
  expect(trackEvent).toHaveBeenCalledTimes(2);
  expect(trackEvent).toHaveBeenCalledWith(events.scan_QR_code, expect.anything());
  expect(screenBrightness.raise).toHaveBeenCalledTimes(2);
});

test('the phone gets its light back while the customer is in another app', async () => {
  const state = jest.spyOn(appState, 'current').mockReturnValue('active');
  const onChange = jest.spyOn(appState, 'onChange');
  const switchTo = (name: AppStateName) => {
    state.mockReturnValue(name);
    act(() => onChange.mock.calls.forEach(([listener]) => listener(name)));
  };
  render(app(true, { externaluserid: 'M1001', checkEmail: true }));
  await settle();
  switchTo('inactive');
  await settle();
  expect(screenBrightness.restore).toHaveBeenCalledWith(0.3);
  switchTo('active');
  await settle();
  expect(screenBrightness.raise).toHaveBeenCalledTimes(2);
});

test('a member without a confirmed address is asked to confirm it instead', async () => {
  render(app(true, null));
  await settle();
  expect(hideQrCode).not.toHaveBeenCalled();

  screen.rerender(app(true, { externaluserid: 'M1003', checkEmail: false }));
  await settle();
  expect(hideQrCode).toHaveBeenCalledTimes(1);
  expect(displayActivateEmailAlert).toHaveBeenCalledTimes(1);
  expect(screenBrightness.raise).not.toHaveBeenCalled();
  expect(screen.queryByText('M 1003')).toBeNull();
});
