import { logError } from '#/core/logging/logger';
import { platformName } from '#/core/platform/app/platformName';
import { deviceLocation } from '#/core/platform/device/location';

/** Whether the app may locate the phone. Only on iOS a rough position is enough. */
export async function isLocationAccessPermitted(): Promise<boolean> {
  try {
    const access = await deviceLocation.getAccess();
    return access === 'precise' || (access === 'approximate' && platformName === 'ios');
  } catch (error) {
    logError(error);
    return false;
  }
}
