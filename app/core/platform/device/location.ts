import * as Location from 'expo-location';

import { platformName } from '#/core/platform/app/platformName';
import { isEmulator } from '#/core/platform/device/deviceModel';
import { getMaximumAge } from '#/core/platform/device/positionAge';
import {
  PositionError,
  PositionErrorCode,
  type PositionFailure,
} from '#/core/platform/device/positionError';
import { isRecord } from '#/core/records/isRecord';

type LocationPermission = 'granted' | 'denied' | 'neverAskAgain';

/** How exactly the app may locate the phone; "undecided" while it hasn't asked. */
export type LocationAccess = 'precise' | 'approximate' | 'undecided' | 'none';

export type Position = {
  /** `accuracy` is in metres. */
  coords: { latitude: number; longitude: number; accuracy: number | null };
};

type PositionOptions = {
  enableHighAccuracy: boolean;
  /** In milliseconds. */
  timeout: number;
  /** Lets Android offer to switch the location on. */
  showLocationDialog: boolean;
};

export type PositionWatch = {
  /** Uses the satellites, which costs battery. */
  isPrecise: boolean;
  /** The distance in metres after which a new position is reported. */
  distance: number;
  onPosition: (position: Position) => void;
  /** Called for each failure; the watch continues. */
  onError: (error: PositionError) => void;
};

export type DeviceLocation = {
  /** What the customer has allowed so far. Doesn't ask the customer. */
  getAccess: () => Promise<LocationAccess>;
  /** Asks for the permission to locate the phone while the app is in use, unless it is given. */
  requestPermission: () => Promise<LocationPermission>;
  /** The phone's position; rejects with a `PositionError`. */
  getPosition: (options: PositionOptions) => Promise<Position>;
  /** Reports positions until the returned function is called. Never asks for permission. */
  watchPosition: (watch: PositionWatch) => () => void;
};

const failures: Partial<Record<string, PositionFailure>> = {
  ERR_LOCATION_UNAUTHORIZED: PositionErrorCode.permissionDenied,
  ERR_DENIED_FOREGROUND_LOCATION_PERMISSION: PositionErrorCode.permissionDenied,
  // The answer of a phone without Google's services.
  ERR_LOCATION_REQUEST_REJECTED: PositionErrorCode.noLocationServices,
};

function toPositionError(failure: unknown): PositionError {
  if (failure instanceof PositionError) return failure;
  const { code, message } = isRecord(failure) ? failure : {};
  return new PositionError(
    failures[String(code)] ?? PositionErrorCode.unavailable,
    String(message ?? 'Location is unavailable'),
  );
}

function getWatchAccuracy(isPrecise: boolean): Location.Accuracy {
  if (isPrecise) return Location.Accuracy.Highest;
  // Android's emulators have no rough positions.
  return platformName === 'android' && isEmulator
    ? Location.Accuracy.High
    : Location.Accuracy.Balanced;
}

function timeLimit(ms: number) {
  let timer: ReturnType<typeof setTimeout>;
  const passed = new Promise<never>((_, reject) => {
    timer = setTimeout(
      () => reject(new PositionError(PositionErrorCode.timeout, 'Location request timed out')),
      ms,
    );
  });
  return { passed, lift: () => clearTimeout(timer) };
}

/** The last known position if it will do, as an iPhone takes up to ten seconds for a new one. */
async function findPosition(enableHighAccuracy: boolean): Promise<Position> {
  const known = await Location.getLastKnownPositionAsync({
    maxAge: getMaximumAge(enableHighAccuracy),
    // In metres. A position from cell towers alone can be several miles off.
    requiredAccuracy: enableHighAccuracy ? 100 : 1000,
  });
  if (known) return known;
  return Location.getCurrentPositionAsync({
    accuracy: enableHighAccuracy ? Location.Accuracy.Highest : Location.Accuracy.Balanced,
    mayShowUserSettingsDialog: false,
  });
}

export const deviceLocation: DeviceLocation = {
  async getAccess() {
    const { status, ios, android } = await Location.getForegroundPermissionsAsync();
    if (status === Location.PermissionStatus.UNDETERMINED) return 'undecided';
    if (status === Location.PermissionStatus.DENIED) return 'none';
    return ios?.accuracy === 'reduced' || android?.accuracy === 'coarse'
      ? 'approximate'
      : 'precise';
  },

  async requestPermission() {
    const { status, canAskAgain } = await Location.requestForegroundPermissionsAsync();
    if (status !== Location.PermissionStatus.DENIED) return 'granted';
    return platformName === 'android' && !canAskAgain ? 'neverAskAgain' : 'denied';
  },

  async getPosition({ enableHighAccuracy, timeout, showLocationDialog }) {
    try {
      // The dialog comes first, so that its time isn't part of `timeout`.
      if (showLocationDialog && !(await Location.hasServicesEnabledAsync())) {
        await Location.enableNetworkProviderAsync();
      }
      const limit = timeLimit(timeout);
      const request = findPosition(enableHighAccuracy);
      return await Promise.race([request, limit.passed]).finally(limit.lift);
    } catch (failure) {
      throw toPositionError(failure);
    }
  },

  watchPosition({ isPrecise, distance, onPosition, onError }) {
    let subscription: Location.LocationSubscription | undefined;
    let hasEnded = false;
    const options = {
      accuracy: getWatchAccuracy(isPrecise),
      distanceInterval: distance,
      mayShowUserSettingsDialog: false,
    };
    // Later failures arrive as plain texts.
    const fail = (message: string) =>
      onError(new PositionError(PositionErrorCode.unavailable, message));

    Location.watchPositionAsync(options, onPosition, fail).then(
      (started) => {
        // The watch may have been stopped before it started; the phone would keep locating.
        if (hasEnded) started.remove();
        else subscription = started;
      },
      (failure: unknown) => {
        if (!hasEnded) onError(toPositionError(failure));
      },
    );
    return () => {
      hasEnded = true;
      subscription?.remove();
    };
  },
};
