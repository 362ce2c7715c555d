import { getDistance } from 'geolib';

import { EnvUtils } from '#/core/config/EnvUtils';
import { refreshPreciseLocation } from '#/core/device/location/usePreciseLocationPermission';
import { logError } from '#/core/logging/logger';
import { deviceLocation, type Position } from '#/core/platform/device/location';
import {
  PositionError,
  PositionErrorCode,
  type PositionFailure,
} from '#/core/platform/device/positionError';
import { alertBox } from '#/core/platform/screen/alertBox';
import { keyValueStorage } from '#/core/platform/storage/keyValueStorage';
import { localizeString } from '#/core/texts/localizeString';

const METRES_IN_MILE = 1609.344;

type Point = { latitude?: number | null; longitude?: number | null };

/** Title and message of the alert that explains why the phone's position is unknown. */
const explanations: Record<PositionFailure, [title: string, message: string]> = {
  [PositionErrorCode.permissionDenied]: [
    'location.allowLocationTitle',
    'location.allowLocationMessageIOS',
  ],
  [PositionErrorCode.unavailable]: [
    'location.locationDisabledTitle',
    'location.locationDisabledMessageIOS',
  ],
  [PositionErrorCode.timeout]: ['global.whoops', 'location.timeout'],
  [PositionErrorCode.noLocationServices]: [
    'location.locationDisabledTitle',
    'location.playServicesNotAvailable',
  ],
};

function explain([title, message]: [title: string, message: string]) {
  alertBox(localizeString(title), localizeString(message));
}

/** Records that the app has asked for the location, and returns whether it had asked before. */
async function noteLocationRequest(): Promise<boolean> {
  const key = EnvUtils.getEnvParamOrThrow('constants.locationRequested');
  try {
    if (await keyValueStorage.getItem(key)) return true;
    await keyValueStorage.setItem(key, 'true');
  } catch (error) {
    logError(error);
  }
  return false;
}

/** Resolves when the app may use the location; rejects when the customer refuses. */
export async function requestLocationPermissions(): Promise<void> {
  const permission = await deviceLocation.requestPermission();
  if (permission === 'neverAskAgain') {
    explain(['location.allowLocationTitle', 'location.allowLocationMessageAndroid']);
    throw new Error('Location permission never ask again');
  }
  // A browser asks in place, so no return to the app reads the new permission.
  void refreshPreciseLocation();
  if (permission === 'denied') throw new Error('Location permission denied');
  await noteLocationRequest();
}

/**
 * The phone's position. A failure shows an alert only if the app has asked for the location before;
 * asking for the permission counts, too.
 */
async function getCurrentPosition(
  enableHighAccuracy = true,
  showLocationDialog = true,
  timeout = 3000,
  askPermission = true,
): Promise<{ position: Position }> {
  if (askPermission) await requestLocationPermissions();
  const wasRequested = await noteLocationRequest();

  try {
    const options = { enableHighAccuracy, timeout, showLocationDialog };
    return { position: await deviceLocation.getPosition(options) };
  } catch (error) {
    if (showLocationDialog && wasRequested && error instanceof PositionError) {
      // Indoors the phone often finds a rough position when it can't find an exact one.
      const isWorthRetrying = enableHighAccuracy && error.code === PositionErrorCode.timeout;
      if (isWorthRetrying) return getCurrentPosition(false);
      explain(explanations[error.code]);
    }
    throw error;
  }
}

/** Metres between two points, to the nearest `accuracy`; -1 when a coordinate is absent or 0. */
function distance(a: Point, b: Point, accuracy = 1): number {
  if (!a.latitude || !a.longitude || !b.latitude || !b.longitude) return -1;
  return getDistance(
    { latitude: a.latitude, longitude: a.longitude },
    { latitude: b.latitude, longitude: b.longitude },
    accuracy,
  );
}

export const LocationUtils = {
  getCurrentPosition,
  distance,
  metersToMiles: (metres: number) => metres / METRES_IN_MILE,
  milesToMeters: (miles: number) => miles * METRES_IN_MILE,
  requestLocationPermissions,
};
