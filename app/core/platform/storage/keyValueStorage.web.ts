import { logError } from '#/core/logging/logger';
import type { KeyValueStorage } from '#/core/platform/storage/keyValueStorage';
import type { TextStorage } from '#/core/platform/storage/textStorage';

/** The browser's storage. Who refuses all cookies has none: items then last until the page closes. */
function openStorage(): TextStorage {
  try {
    return localStorage;
  } catch (error) {
    logError(error);
    const items = new Map<string, string>();
    return {
      getItem: (key) => items.get(key) ?? null,
      setItem: (key, text) => void items.set(key, text),
      removeItem: (key) => void items.delete(key),
    };
  }
}

const storage = openStorage();

/** The prefix keeps these items apart from the stores' records in the same browser storage. */
const itemKey = (key: string) => `item:${key}`;

export const keyValueStorage: KeyValueStorage = {
  async getItem(key) {
    return storage.getItem(itemKey(key));
  },
  async setItem(key, text) {
    storage.setItem(itemKey(key), text);
  },
  async removeItem(key) {
    storage.removeItem(itemKey(key));
  },
  async multiRemove(keys) {
    keys.forEach((key) => storage.removeItem(itemKey(key)));
  },
};
