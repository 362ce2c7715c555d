import { deviceLocation } from '#/core/platform/location';

/** A browser has no such page, and asks for the only thing that the app needs leave for. */
export async function openAppSettings(): Promise<void> {
  await deviceLocation.requestPermission();
}
