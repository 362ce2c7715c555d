import { utf8ToBytes } from '@noble/ciphers/utils.js';

export function bytesToBase64(bytes: Uint8Array): string {
  return btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));
}

/** Base64 of the text's UTF-8 bytes. */
export function toBase64(text: string): string {
  return bytesToBase64(utf8ToBytes(text));
}
