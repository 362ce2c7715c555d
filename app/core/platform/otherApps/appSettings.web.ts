import { deviceLocation } from '#/core/platform/device/location';
import { alertBox } from '#/core/platform/screen/alertBox';
import { localizeString } from '#/core/texts/localizeString';

/**
 * Browsers have no settings page for the app. So this asks for the only permission that the app
 * needs, the location. After a refusal it explains how the customer can allow it in the browser.
 */
export async function openAppSettings(): Promise<void> {
  if ((await deviceLocation.requestPermission()) !== 'denied') return;
  alertBox(
    localizeString('location.allowLocationTitle'),
    localizeString('location.allowLocationMessageBrowser'),
  );
}
