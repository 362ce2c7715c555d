import AsyncStorage from '@react-native-async-storage/async-storage';

import type { AsyncTextStorage } from '#/core/platform/storage/textStorage';

export type KeyValueStorage = AsyncTextStorage & {
  multiRemove: (keys: string[]) => Promise<void>;
};

/** Storage for small, unencrypted items. */
export const keyValueStorage: KeyValueStorage = {
  getItem: (key) => AsyncStorage.getItem(key),
  setItem: (key, text) => AsyncStorage.setItem(key, text),
  removeItem: (key) => AsyncStorage.removeItem(key),
  multiRemove: (keys) => AsyncStorage.multiRemove(keys),
};
