import * as SecureStore from 'expo-secure-store';

import { deviceInfo } from '#/core/platform/device/deviceInfo';

export type SecureStorage = {
  get: (key: string) => Promise<string | null>;
  set: (key: string, text: string) => Promise<void>;
  remove: (key: string) => Promise<void>;
};

const options: SecureStore.SecureStoreOptions = {
  // An iPhone keeps the secrets of an app that is removed, and the next installation, where nobody
  // has signed in yet, must not act for the member of the last one.
  keychainService: deviceInfo.uniqueId(),
  // The app still talks to its services for a while after the phone was locked. A backup must not
  // sign in a second phone.
  keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
};

/** Secrets, kept by the phone's keychain. Fails when the keychain does. */
export const secureStorage: SecureStorage = {
  get: (key) => SecureStore.getItemAsync(key, options),
  set: (key, text) => SecureStore.setItemAsync(key, text, options),
  remove: (key) => SecureStore.deleteItemAsync(key, options),
};
