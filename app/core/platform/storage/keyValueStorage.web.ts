import type { KeyValueStorage } from '#/core/platform/storage/keyValueStorage';

/** The prefix keeps these items apart from the stores' records in the same browser storage. */
const itemKey = (key: string) => `item:${key}`;

export const keyValueStorage: KeyValueStorage = {
  async getItem(key) {
    return localStorage.getItem(itemKey(key));
  },
  async setItem(key, text) {
    localStorage.setItem(itemKey(key), text);
  },
  async removeItem(key) {
    localStorage.removeItem(itemKey(key));
  },
  async multiRemove(keys) {
    keys.forEach((key) => localStorage.removeItem(itemKey(key)));
  },
};
