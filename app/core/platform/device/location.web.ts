import type { DeviceLocation, LocationAccess } from '#/core/platform/device/location';
import { getMaximumAge } from '#/core/platform/device/positionAge';
import { PositionError, PositionErrorCode } from '#/core/platform/device/positionError';

// A browser's error codes 1 to 3, in order.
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

const toPositionError = ({ code, message }: GeolocationPositionError) =>
  new PositionError(
    codes.find((known) => known === code) ?? PositionErrorCode.unavailable,
    message,
  );

/** Whether a position was had since the start. */
let hasLocated = false;

async function readPosition(options: PositionOptions) {
  const position = await new Promise<GeolocationPosition>((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(
      resolve,
      (failure) => reject(toPositionError(failure)),
      options,
    );
  });
  hasLocated = true;
  return position;
}

export const deviceLocation: DeviceLocation = {
  async getAccess() {
    const { state } = await navigator.permissions.query({ name: 'geolocation' });
    // Some browsers still answer "prompt" after the customer has allowed it for this visit only.
    return state === 'prompt' && hasLocated ? 'precise' : accessByPermission[state];
  },

  async requestPermission() {
    // A browser asks for permission when a position is read, so this reads any position. The
    // browser's time limit starts after the customer's answer.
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
    // `maximumAge` allows a recent position. While a map follows the position, some browsers give a
    // new one only after the phone has moved.
    readPosition({ enableHighAccuracy, timeout, maximumAge: getMaximumAge(enableHighAccuracy) }),

  watchPosition({ isPrecise, onPosition, onError }) {
    const watch = navigator.geolocation.watchPosition(
      onPosition,
      (failure) => onError(toPositionError(failure)),
      { enableHighAccuracy: isPrecise },
    );
    return () => navigator.geolocation.clearWatch(watch);
  },
};
