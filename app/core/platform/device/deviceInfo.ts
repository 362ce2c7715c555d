import { bytesToHex } from '@noble/ciphers/utils.js';
import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import Constants from 'expo-constants';
import { getRandomBytes } from 'expo-crypto';

import { getPersistentStorage } from '#/core/platform/storage/persistentStorage';

const ID = 'uniqueId';
const ID_BYTES = 16;

/** The phones' own ids come late or not at all, so the installation draws its own, once. */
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
  /** Stays the same for as long as the app is installed. */
  uniqueId: () => installationId,
  appVersion: () => nativeApplicationVersion ?? Constants.expoConfig?.version ?? '',
  buildNumber: () => nativeBuildVersion ?? '',
};
