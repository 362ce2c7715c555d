import { utf8ToBytes } from '@noble/ciphers/utils.js';

/** Base64 of the text's UTF-8 bytes. */
export function toBase64(text: string): string {
  const bytes = Array.from(utf8ToBytes(text), (byte) => String.fromCharCode(byte));
  return btoa(bytes.join(''));
}
