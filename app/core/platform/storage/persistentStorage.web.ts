import { guardedStorage } from '#/core/platform/storage/guardedStorage';
import type { PersistentStorageOptions } from '#/core/platform/storage/persistentStorage';
import type { TextStorage } from '#/core/platform/storage/textStorage';

const recordKey = (storeName: string, key: string) => `store:${storeName}:${key}`;

export function getPersistentStorage(
  storeName: string,
  { encryptionKey }: PersistentStorageOptions = {},
): TextStorage {
  const itemKey = (key: string) => recordKey(storeName, key);
  const storage: TextStorage = {
    getItem: (key) => localStorage.getItem(itemKey(key)),
    setItem: (key, text) => localStorage.setItem(itemKey(key), text),
    removeItem: (key) => localStorage.removeItem(itemKey(key)),
  };
  return guardedStorage(storage, encryptionKey);
}

export function onOtherTabWrite(storeName: string, listener: () => void) {
  window.addEventListener('storage', ({ key }) => {
    if (key?.startsWith(recordKey(storeName, ''))) listener();
  });
}
