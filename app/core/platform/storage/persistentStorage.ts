import { createMMKV } from 'react-native-mmkv';

import { guardedStorage } from '#/core/platform/storage/guardedStorage';
import type { TextStorage } from '#/core/platform/storage/textStorage';

export type PersistentStorageOptions = { encryptionKey?: string };

/** A store's own storage, which is synchronous and never throws. */
export function getPersistentStorage(
  storeName: string,
  { encryptionKey }: PersistentStorageOptions = {},
): TextStorage {
  const file = createMMKV({ id: `store-${storeName}` });
  const storage: TextStorage = {
    getItem: (key) => file.getString(key) ?? null,
    setItem: (key, text) => file.set(key, text),
    removeItem: (key) => {
      file.remove(key);
    },
  };
  return guardedStorage(storage, encryptionKey);
}

/** Does nothing on phones. In a browser it reports changes by other tabs. */
export function onOtherTabWrite(_storeName: string, _listener: () => void) {}
