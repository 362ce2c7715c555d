import { act, render, waitFor } from '@testing-library/react-native';
import { StrictMode } from 'react';
import { DeviceEventEmitter } from 'react-native';

import { AppWrapper } from '#/AppWrapper';
import { useAppConfigurationStore } from '#/core/config/appConfigurationStore';
import { envIsNotProd } from '#/core/config/envIsNotProd';
import { useFeaturesStore } from '#/core/config/features/featuresStore';
import { recordStorage } from '#/core/globalStore/recordStorage';
import { store } from '#/core/globalStore/store';
import { getPermanentToken, removeTokens, setTokens } from '#/core/member/sessionStorage';
import { userSlice } from '#/core/member/userSlice';
import { launchArguments } from '#/core/platform/app/launchArguments';
import { sdkCalls } from '#/core/platform/sdks/sdkCalls';
import { keyValueStorage } from '#/core/platform/storage/keyValueStorage';
import { recordFiles } from '#/core/platform/storage/recordFiles';
import { delay } from '#/core/time/delay';
import { navigationRef } from '#/navigation/navigationRef';

import { openServices } from '../jest/openServices';

jest.mock('#/core/platform/app/launchArguments', () => ({ launchArguments: jest.fn(() => ({})) }));
jest.mock('#/core/config/envIsNotProd', () => ({ envIsNotProd: jest.fn(() => true) }));

openServices();

beforeEach(async () => {
  jest.mocked(envIsNotProd).mockReturnValue(true);
  useAppConfigurationStore.getState().reset();
  store.dispatch(userSlice.logout());
  await removeTokens();
});

async function openApp(given: ReturnType<typeof launchArguments> = {}) {
  jest.mocked(launchArguments).mockReturnValue(given);
  render(<AppWrapper />, { wrapper: StrictMode });
  await waitFor(() => expect(navigationRef.isReady()).toBe(true));
  // The settings and features arrive while the splash shows.
  await act(() => delay(300));
}

const member = { externalUserId: 'M1003', token: 'a', permanentToken: 'permanent-token-M1003' };

test.each([
  ['all of a member', member, 'M1003'],
  ['a member without a token', { ...member, token: '' }, undefined],
  ['a member whom the service refuses', { ...member, permanentToken: 'unknown' }, undefined],
])('a test run that names %s opens the app', async (_, given, signedIn) => {
  await openApp(given);
  expect(userSlice.getUser(store.getState())?.externaluserid).toBe(signedIn);
  // A session without its member would block even the settings.
  expect(await getPermanentToken()).toBe(signedIn ? given.permanentToken : null);
});

test.each([
  ['the address of production', 'dev', 'https://api.test'],
  ['a build for production, whatever the address', 'prod', 'https://dev.test'],
])('with %s nobody is signed in from outside', async (_, build, baseAPIUrl) => {
  jest.mocked(envIsNotProd).mockReturnValue(build !== 'prod');
  useAppConfigurationStore.getState().updatePartialAppConfig({ baseAPIUrl });
  await openApp(member);
  expect(await getPermanentToken()).toBeNull();
});

test.each([
  ['go at the next start', false, null],
  ['stay while the device refuses its records', true, '[]'],
])('the orders and session of a member whose record is lost %s', async (_, isRefused, left) => {
  await keyValueStorage.setItem('ACTIVE_ORDERS', '[]');
  await setTokens(member);
  if (isRefused) {
    jest.spyOn(recordFiles, 'getItem').mockRejectedValueOnce(new Error('locked'));
    await recordStorage.getItem('User').catch(() => {});
  }
  await openApp();
  expect(await keyValueStorage.getItem('ACTIVE_ORDERS')).toBe(left);
  expect(await getPermanentToken()).toBe(left && member.permanentToken);
});

test('a member whose sign-out was interrupted is a guest at the next start', async () => {
  store.dispatch(userSlice.setUser({ externaluserid: 'M1001' }));
  await openApp();
  expect(userSlice.getUser(store.getState())).toBeNull();
});

test('a press on the back button is reported once, also when a screen handles it', async () => {
  useFeaturesStore.getState().setFeatures({ events: { mparticle: 'true' } });
  await openApp();
  sdkCalls.length = 0;
  DeviceEventEmitter.emit('hardwareBackPress');
  const events = sdkCalls.filter(({ sdk }) => sdk === 'analytics');
  expect(events).toMatchObject([
    { details: ['nav_back', 'other', { channel: 'app', user_logged_in: false }] },
  ]);
});
