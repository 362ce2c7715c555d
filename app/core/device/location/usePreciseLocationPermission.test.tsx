import { act, renderHook, waitFor } from '@testing-library/react-native';
import * as Location from 'expo-location';

import { isLocationAccessPermitted } from '#/core/device/location/isLocationAccessPermitted';
import { usePreciseLocationPermission } from '#/core/device/location/usePreciseLocationPermission';

import { switchApps } from '../../../../jest/switchApps';

jest.mock('expo-location');
jest.mock('@react-navigation/native', () => ({ useIsFocused: () => true }));
jest.mock('#/core/platform/app/platformName', () => ({ platformName: 'ios' }));
const platform = jest.requireMock<{ platformName: string }>('#/core/platform/app/platformName');

const { GRANTED, DENIED, UNDETERMINED } = Location.PermissionStatus;

function answerWith(status: Location.PermissionStatus, accuracy?: string) {
  const permission = {
    status,
    granted: status === GRANTED,
    canAskAgain: status !== DENIED,
    expires: 'never',
    [platform.platformName]: { accuracy },
  } as Location.LocationPermissionResponse;
  jest.mocked(Location.getForegroundPermissionsAsync).mockResolvedValue(permission);
  jest.mocked(Location.requestForegroundPermissionsAsync).mockResolvedValue(permission);
}

test.each([
  ['ios', GRANTED, 'full', { isPermitted: true, status: 'granted', request: 'blocked' }],
  ['ios', GRANTED, 'reduced', { isPermitted: true, status: 'not-granted', request: 'blocked' }],
  ['ios', UNDETERMINED, '', { isPermitted: false, status: 'not-granted', request: 'requested' }],
  ['ios', DENIED, '', { isPermitted: false, status: 'not-granted', request: 'blocked' }],
  ['android', GRANTED, 'fine', { isPermitted: true, status: 'granted', request: 'requested' }],
  [
    'android',
    GRANTED,
    'coarse',
    { isPermitted: false, status: 'not-granted', request: 'requested' },
  ],
  ['android', DENIED, 'none', { isPermitted: false, status: 'not-granted', request: 'blocked' }],
])('%s: "%s" with accuracy "%s"', async (name, permission, accuracy, expected) => {
  platform.platformName = name;
  answerWith(permission, accuracy);
  const { result } = renderHook(usePreciseLocationPermission);
  await waitFor(() => expect(result.current.status).toBe(expected.status));
  expect({
    isPermitted: await isLocationAccessPermitted(),
    status: result.current.status,
    request: await act(() => result.current.requestPermission()),
  }).toEqual(expected);
});

test('coming back from the settings shows what was changed there', async () => {
  const leaveAndReturn = switchApps();
  answerWith(DENIED);
  const { result } = renderHook(usePreciseLocationPermission);
  await waitFor(() => expect(result.current.status).toBe('not-granted'));
  answerWith(GRANTED, 'fine');
  await leaveAndReturn();
  await waitFor(() => expect(result.current.status).toBe('granted'));
});
