import { bytesToHex } from '@noble/ciphers/utils.js';
import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import Constants from 'expo-constants';
import { getRandomBytes } from 'expo-crypto';

import { getPersistentStorage } from '#/core/platform/storage/persistentStorage';

const ID = 'uniqueId';
const ID_BYTES = 16;

/** An id that the installation makes for itself, as the phones' own ids come late or not at all. */
function obtainInstallationId(): string {
  const storage = getPersistentStorage('device');
  const stored = storage.getItem(ID);
  if (stored) return stored;
  const id = bytesToHex(getRandomBytes(ID_BYTES));
  storage.setItem(ID, id);
  return id;
}

const installationId = obtainInstallationId();

export const deviceInfo = {
  /** Stays the same until the app is removed. */
  uniqueId: () => installationId,
  appVersion: () => nativeApplicationVersion ?? Constants.expoConfig?.version ?? '',
  buildNumber: () => nativeBuildVersion ?? '',
};
