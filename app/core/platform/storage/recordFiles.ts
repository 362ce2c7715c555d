import { bytesToHex } from '@noble/ciphers/utils.js';
import { getRandomBytes } from 'expo-crypto';
import { createMMKV, deleteMMKV } from 'react-native-mmkv';
import type { MMKV } from 'react-native-mmkv';

import { secureStorage } from '#/core/platform/storage/secureStorage';
import type { AsyncTextStorage } from '#/core/platform/storage/textStorage';

const RECORD = 'record';

/** As hexadecimal text these are 32 characters, as the cipher needs. */
const KEY_BYTES = 16;

const openFiles = new Map<string, Promise<MMKV>>();

async function open(name: string): Promise<MMKV> {
  const id = `record-${name}`;
  const keyName = `recordFileKey.${name}`;
  let encryptionKey = await secureStorage.get(keyName);
  if (!encryptionKey) {
    // Without its key an old file can neither be read nor overwritten.
    deleteMMKV(id);
    encryptionKey = bytesToHex(getRandomBytes(KEY_BYTES));
    await secureStorage.set(keyName, encryptionKey);
  }
  return createMMKV({ id, encryptionKey, encryptionType: 'AES-256' });
}

/** The record's file, which is opened once. After a failure the next call tries again. */
function fileOf(name: string): Promise<MMKV> {
  const opened = openFiles.get(name) ?? open(name);
  openFiles.set(name, opened);
  opened.catch(() => openFiles.delete(name));
  return opened;
}

/** Storage for large records with customer data; each has its own encrypted file. */
export const recordFiles: AsyncTextStorage = {
  async getItem(name) {
    return (await fileOf(name)).getString(RECORD) ?? null;
  },
  async setItem(name, text) {
    (await fileOf(name)).set(RECORD, text);
  },
  async removeItem(name) {
    (await fileOf(name)).remove(RECORD);
  },
};
