import * as Location from 'expo-location';
import { Alert } from 'react-native';

import { LocationUtils } from '#/core/device/LocationUtils';
import { keyValueStorage } from '#/core/platform/storage/keyValueStorage';

jest.mock('expo-location');

const device = jest.mocked(Location);
const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});

const position = { coords: { latitude: 53.5, longitude: -1.9, accuracy: 5 } };
const fix = {
  coords: {
    ...position.coords,
    altitude: null,
    altitudeAccuracy: null,
    heading: null,
    speed: null,
  },
  timestamp: 0,
};
const refusal = (code: string) => Object.assign(new Error(`refused: ${code}`), { code });
const never = () => new Promise<never>(() => {});

function answerPermission(status: 'granted' | 'denied') {
  device.requestForegroundPermissionsAsync.mockResolvedValue({
    status: Location.PermissionStatus[status === 'granted' ? 'GRANTED' : 'DENIED'],
    granted: status === 'granted',
    canAskAgain: true,
    expires: 'never',
  });
}

beforeEach(async () => {
  alert.mockClear();
  device.getCurrentPositionAsync.mockReset();
  answerPermission('granted');
  device.hasServicesEnabledAsync.mockResolvedValue(true);
  await keyValueStorage.removeItem('locationRequested');
});

test('an exact position that takes too long gives way to a rough one', async () => {
  device.getCurrentPositionAsync.mockImplementationOnce(never).mockResolvedValueOnce(fix);
  await expect(LocationUtils.getCurrentPosition(true, true, 10)).resolves.toMatchObject({
    position,
  });
  expect(alert).not.toHaveBeenCalled();
});

test.each([
  ['rough', 'a minute old', { age: 60_000, accuracy: 65 }, 'known'],
  ['rough', 'miles off', { age: 500, accuracy: 5000 }, 'new'],
  ['exact', 'of this second', { age: 500, accuracy: 5 }, 'known'],
  ['exact', 'of this second, but vague', { age: 500, accuracy: 900 }, 'new'],
  ['exact', 'a minute old', { age: 60_000, accuracy: 5 }, 'new'],
])('a %s position, if the last one is %s', async (kind, _, { age, accuracy }, answer) => {
  const known = { ...fix, coords: { ...fix.coords, accuracy } };
  device.getLastKnownPositionAsync.mockImplementationOnce(
    async ({ maxAge = Infinity, requiredAccuracy = Infinity } = {}) =>
      age <= maxAge && accuracy <= requiredAccuracy ? known : null,
  );
  device.getCurrentPositionAsync.mockResolvedValue(fix);
  const found = await LocationUtils.getCurrentPosition(kind === 'exact');
  expect(found.position).toBe(answer === 'known' ? known : fix);
});

test('without a request for the permission, only the second failure is explained', async () => {
  device.getCurrentPositionAsync.mockRejectedValue(refusal('ERR_LOCATION_UNAUTHORIZED'));
  const locate = () => LocationUtils.getCurrentPosition(true, true, 10, false);
  await expect(locate()).rejects.toThrow('refused: ERR_LOCATION_UNAUTHORIZED');
  expect(alert).not.toHaveBeenCalled();
  await expect(locate()).rejects.toThrow('refused');
  expect(alert).toHaveBeenCalledTimes(1);
});

test('a refused permission asks for no position', async () => {
  answerPermission('denied');
  await expect(LocationUtils.getCurrentPosition()).rejects.toThrow('Location permission denied');
  expect(device.getCurrentPositionAsync).not.toHaveBeenCalled();
});

test('distances', () => {
  const london = { latitude: 51.5, longitude: -0.12 };
  expect(LocationUtils.distance(london, { latitude: 51.5111, longitude: -0.12 }, 100)).toBe(1200);
  expect(LocationUtils.distance(london, { latitude: 0, longitude: -0.12 })).toBe(-1);
  expect(LocationUtils.milesToMeters(5)).toBeCloseTo(8046.72);
  expect(LocationUtils.metersToMiles(1609.344)).toBe(1);
});
