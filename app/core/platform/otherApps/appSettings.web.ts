import { deviceLocation } from '#/core/platform/device/location';
import { alertBox } from '#/core/platform/screen/alertBox';
import { localizeString } from '#/core/texts/localizeString';

/**
 * A browser has no such page. It is asked for the only thing that the app needs leave for, and once it has
 * refused that, only the customer can change its mind.
 */
export async function openAppSettings(): Promise<void> {
  if ((await deviceLocation.requestPermission()) !== 'denied') return;
  alertBox(
    localizeString('location.allowLocationTitle'),
    localizeString('location.allowLocationMessageBrowser'),
  );
}
