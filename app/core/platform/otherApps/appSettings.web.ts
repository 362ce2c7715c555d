import { deviceLocation } from '#/core/platform/device/location';
import { PositionError, PositionErrorCode } from '#/core/platform/device/positionError';
import { alertBox } from '#/core/platform/screen/alertBox';
import { localizeString } from '#/core/texts/localizeString';

/** In milliseconds. A phone often needs that long, while a computer without a position fails at once. */
const POSITION_TIME_OUT = 10_000;

/**
 * Browsers have no settings page for the app. So this asks for the only permission that the app
 * needs, the location, by reading it. After a refusal it explains how the customer can allow it in
 * the browser; after another failure, that there is none.
 */
export async function openAppSettings(): Promise<void> {
  try {
    await deviceLocation.getPosition({
      enableHighAccuracy: false,
      timeout: POSITION_TIME_OUT,
      showLocationDialog: false,
    });
  } catch (error) {
    const isDenied =
      error instanceof PositionError && error.code === PositionErrorCode.permissionDenied;
    const [title, message] = isDenied
      ? ['location.allowLocationTitle', 'location.allowLocationMessageBrowser']
      : ['location.locationDisabledTitle', 'location.locationNotAvailable'];
    alertBox(localizeString(title), localizeString(message));
  }
}
