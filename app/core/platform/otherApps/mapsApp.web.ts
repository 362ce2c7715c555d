import { links } from '#/core/platform/otherApps/links';
import type { Place } from '#/core/platform/otherApps/mapsApp';

/** In a browser the place opens on the page of a maps service. */
export async function openInMaps({ latitude, longitude }: Place): Promise<string> {
  await links.openURL(
    `https://www.google.com/maps/dir/?api=1&destination=${latitude},${longitude}`,
  );
  return 'google-maps';
}
