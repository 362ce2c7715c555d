import type { DeviceLocation, LocationAccess } from '#/core/platform/device/location';
import { PositionError, PositionErrorCode } from '#/core/platform/device/positionError';

// A browser's codes for a failed reading are the first three of ours.
const codes = [
  PositionErrorCode.permissionDenied,
  PositionErrorCode.unavailable,
  PositionErrorCode.timeout,
];

const accessByPermission: Record<PermissionState, LocationAccess> = {
  granted: 'precise',
  prompt: 'undecided',
  denied: 'none',
};

const ANY_POSITION_TIME_OUT = 3000;
const JUST_NOW = 5000;
const A_WHILE = 300_000;

const toPositionError = ({ code, message }: GeolocationPositionError) =>
  new PositionError(
    codes.find((known) => known === code) ?? PositionErrorCode.unavailable,
    message,
  );

function readPosition(options: PositionOptions) {
  return new Promise<GeolocationPosition>((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(
      resolve,
      (failure) => reject(toPositionError(failure)),
      options,
    );
  });
}

export const deviceLocation: DeviceLocation = {
  async getAccess() {
    const { state } = await navigator.permissions.query({ name: 'geolocation' });
    return accessByPermission[state];
  },

  async requestPermission() {
    // A browser asks when a position is read, so read any; its time starts after the answer.
    try {
      await readPosition({ timeout: ANY_POSITION_TIME_OUT, maximumAge: Infinity });
    } catch (error) {
      const isDenied =
        error instanceof PositionError && error.code === PositionErrorCode.permissionDenied;
      return isDenied ? 'denied' : 'granted';
    }
    return 'granted';
  },

  getPosition: ({ enableHighAccuracy, timeout }) =>
    // While somebody else follows the position, as a map does, a browser gives a new one only after a move.
    readPosition({
      enableHighAccuracy,
      timeout,
      maximumAge: enableHighAccuracy ? JUST_NOW : A_WHILE,
    }),

  watchPosition({ isPrecise, onPosition, onError }) {
    const watch = navigator.geolocation.watchPosition(
      onPosition,
      (failure) => onError(toPositionError(failure)),
      { enableHighAccuracy: isPrecise },
    );
    return () => navigator.geolocation.clearWatch(watch);
  },
};
