import * as SecureStore from 'expo-secure-store';

import { deviceInfo } from '#/core/platform/device/deviceInfo';

export type SecureStorage = {
  get: (key: string) => Promise<string | null>;
  set: (key: string, text: string) => Promise<void>;
  remove: (key: string) => Promise<void>;
};

const options: SecureStore.SecureStoreOptions = {
  // A name of its own for each installation. An iPhone keeps the keychain of a removed app, and the
  // next installation must not sign in the last one's member.
  keychainService: deviceInfo.uniqueId(),
  // Readable while the phone is locked, as the app may still call its services then. Not part of
  // backups, as a backup must not sign in another phone.
  keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
};

/** Storage for secrets in the phone's keychain. Rejects when the keychain fails. */
export const secureStorage: SecureStorage = {
  get: (key) => SecureStore.getItemAsync(key, options),
  set: (key, text) => SecureStore.setItemAsync(key, text, options),
  remove: (key) => SecureStore.deleteItemAsync(key, options),
};
