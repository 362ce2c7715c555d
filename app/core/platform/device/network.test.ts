import { NativeModules } from 'react-native';

import type * as Module from '#/core/platform/device/network';

// The package's own checks, as on an iPhone.
jest.unmock('@react-native-community/netinfo');

const MINUTE = 60_000;

/** Opens the app on a phone with Wi-Fi; `told` has what it says of the internet from then on. */
async function openApp() {
  const wifi = { type: 'wifi', isConnected: true, details: null };
  jest.spyOn(NativeModules.RNCNetInfo, 'getCurrentState').mockResolvedValue(wifi);
  const request = jest.spyOn(globalThis, 'fetch').mockResolvedValue({ status: 204 } as Response);
  jest.resetModules();
  const { network } = jest.requireActual<typeof Module>('#/core/platform/device/network');
  const told: unknown[] = [];
  network.onChange(({ isInternetReachable }) => told.push(isInternetReachable));
  await jest.advanceTimersByTimeAsync(1000);
  expect(told).toEqual([true]);
  return { told, request };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('the first request after a sleep fails, and nobody is told', async () => {
  const { told, request } = await openApp();
  request.mockRejectedValueOnce(new TypeError('Network request failed'));
  await jest.advanceTimersByTimeAsync(10 * MINUTE);
  expect(request.mock.calls.length).toBeGreaterThan(9);
  expect(told).toEqual([true]);
});

test('an internet that is gone is told within seconds of the check, and once it is back', async () => {
  const { told, request } = await openApp();
  request.mockRejectedValue(new TypeError('Network request failed'));
  await jest.advanceTimersByTimeAsync(MINUTE + 2000);
  expect(told).toEqual([true, false]);
  request.mockResolvedValue({ status: 204 } as Response);
  await jest.advanceTimersByTimeAsync(MINUTE);
  expect(told).toEqual([true, false, true]);
});
