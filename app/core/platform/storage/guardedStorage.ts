import { xchacha20poly1305 } from '@noble/ciphers/chacha.js';
import { bytesToHex, bytesToUtf8, hexToBytes, utf8ToBytes } from '@noble/ciphers/utils.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { getRandomBytes } from 'expo-crypto';

import { logError } from '#/core/logging/logger';
import type { TextStorage } from '#/core/platform/storage/textStorage';

const NONCE_LENGTH = 24;

/** Marks encrypted texts. A store's unencrypted record is JSON, which never begins like this. */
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
 * Storage that encrypts its texts. An unencrypted text is still read, and encrypted at once; a text
 * with another key counts as absent.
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
 * Storage that never throws, and that encrypts its texts if there is a key. When the device's
 * storage is full or fails, that is only logged.
 */
export function guardedStorage(storage: TextStorage, encryptionKey?: string): TextStorage {
  const device = neverThrowing(storage);
  // `neverThrowing` wraps the encryption, too, as decrypting a text with another key throws.
  return encryptionKey ? neverThrowing(encryptedWith(encryptionKey, device)) : device;
}
