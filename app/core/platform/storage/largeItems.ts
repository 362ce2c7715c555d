import { createMMKV } from 'react-native-mmkv';

import type { AsyncTextStorage } from '#/core/platform/storage/textStorage';

const file = createMMKV({ id: 'large-items' });

/** Key-value storage for long texts; from the usual one, Android reads back none over 2 MB. */
export const largeItems: AsyncTextStorage = {
  getItem: async (key) => file.getString(key) ?? null,
  setItem: async (key, text) => file.set(key, text),
  removeItem: async (key) => void file.remove(key),
};
