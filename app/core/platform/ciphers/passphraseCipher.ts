import { cbc } from '@noble/ciphers/aes.js';
import { concatBytes, utf8ToBytes } from '@noble/ciphers/utils.js';
import { md5 } from '@noble/hashes/legacy.js';
import { getRandomBytes } from 'expo-crypto';

import { bytesToBase64 } from '#/core/platform/ciphers/base64';

const SALT_LENGTH = 8;
const KEY_LENGTH = 32;
const IV_LENGTH = 16;

/** OpenSSL's EVP_BytesToKey with MD5 and one round: each digest includes the one before it. */
function keyAndIv(passphrase: Uint8Array, salt: Uint8Array) {
  let digest = new Uint8Array();
  let derived = new Uint8Array();
  while (derived.length < KEY_LENGTH + IV_LENGTH) {
    digest = md5(concatBytes(digest, passphrase, salt));
    derived = concatBytes(derived, digest);
  }
  return { key: derived.subarray(0, KEY_LENGTH), iv: derived.subarray(KEY_LENGTH) };
}

/** AES-256-CBC in OpenSSL's salted format, as Base64: what `openssl enc -d -md md5 -a` reads. */
export function encryptWithPassphrase(
  text: string,
  passphrase: string,
  salt = getRandomBytes(SALT_LENGTH),
): string {
  const { key, iv } = keyAndIv(utf8ToBytes(passphrase), salt);
  const sealed = cbc(key, iv).encrypt(utf8ToBytes(text));
  return bytesToBase64(concatBytes(utf8ToBytes('Salted__'), salt, sealed));
}
