import { logError } from '#/core/logging/logger';
import { platformName } from '#/core/platform/app/platformName';
import { deviceLocation } from '#/core/platform/device/location';

/**
 * Whether the app may locate the phone; false when that is unknown. A rough position counts on iOS
 * only.
 */
export async function isLocationAccessPermitted(): Promise<boolean> {
  try {
    const access = await deviceLocation.getAccess();
    return access === 'precise' || (access === 'approximate' && platformName === 'ios');
  } catch (error) {
    logError(error);
    return false;
  }
}
