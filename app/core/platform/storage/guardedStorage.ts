import { xchacha20poly1305 } from '@noble/ciphers/chacha.js';
import { bytesToHex, bytesToUtf8, hexToBytes, utf8ToBytes } from '@noble/ciphers/utils.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { getRandomBytes } from 'expo-crypto';

import { logError } from '#/core/logging/logger';
import type { TextStorage } from '#/core/platform/storage/textStorage';

const NONCE_LENGTH = 24;

/** Begins every encrypted text; a store's plain record is JSON and never begins so. */
const ENCRYPTED = 'encrypted:';

function neverThrowing(storage: TextStorage): TextStorage {
  const attempt = <Result>(action: () => Result, otherwise: Result) => {
    try {
      return action();
    } catch (error) {
      logError(error);
      return otherwise;
    }
  };
  return {
    getItem: (key) => attempt(() => storage.getItem(key), null),
    setItem: (key, text) => attempt(() => storage.setItem(key, text), undefined),
    removeItem: (key) => attempt(() => storage.removeItem(key), undefined),
  };
}

/**
 * Storage that keeps its texts encrypted. A text from before there was a key is read as it is and
 * encrypted at once; one of another key is absent.
 */
function encryptedWith(encryptionKey: string, storage: TextStorage): TextStorage {
  const key = sha256(utf8ToBytes(encryptionKey));

  const setItem = (name: string, text: string) => {
    const nonce = getRandomBytes(NONCE_LENGTH);
    const sealed = xchacha20poly1305(key, nonce).encrypt(utf8ToBytes(text));
    storage.setItem(name, `${ENCRYPTED}${bytesToHex(nonce)}${bytesToHex(sealed)}`);
  };

  return {
    getItem(name) {
      const stored = storage.getItem(name);
      if (stored === null) return null;
      if (!stored.startsWith(ENCRYPTED)) {
        setItem(name, stored);
        return stored;
      }
      const bytes = hexToBytes(stored.slice(ENCRYPTED.length));
      const nonce = bytes.subarray(0, NONCE_LENGTH);
      return bytesToUtf8(xchacha20poly1305(key, nonce).decrypt(bytes.subarray(NONCE_LENGTH)));
    },
    setItem,
    removeItem: storage.removeItem,
  };
}

/**
 * Storage that never throws, its texts encrypted when there is a key: a full or refused device
 * storage is logged, and callers go on.
 */
export function guardedStorage(storage: TextStorage, encryptionKey?: string): TextStorage {
  const device = neverThrowing(storage);
  // Guarded once more, as a text of another key can't be decrypted.
  return encryptionKey ? neverThrowing(encryptedWith(encryptionKey, device)) : device;
}
