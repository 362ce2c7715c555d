import { createMMKV } from 'react-native-mmkv';

import { logError } from '#/core/logging/logger';
import { keyValueStorage } from '#/core/platform/storage/keyValueStorage';
import type { AsyncTextStorage } from '#/core/platform/storage/textStorage';

const file = createMMKV({ id: 'large-items' });

/** Key-value storage for long texts; from the usual one, Android reads back none over 2 MB. */
export const largeItems: AsyncTextStorage = {
  async getItem(key) {
    // Earlier versions kept it in the usual one, which it can fill for good.
    keyValueStorage.removeItem(key).catch(logError);
    return file.getString(key) ?? null;
  },
  setItem: async (key, text) => file.set(key, text),
  removeItem: async (key) => void file.remove(key),
};
