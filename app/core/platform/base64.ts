import { bytesToUtf8, utf8ToBytes } from '@noble/ciphers/utils.js';

/** Base64 of the text's UTF-8 bytes. */
export function toBase64(text: string): string {
  const bytes = Array.from(utf8ToBytes(text), (byte) => String.fromCharCode(byte));
  return btoa(bytes.join(''));
}

export function fromBase64(encoded: string): string {
  return bytesToUtf8(Uint8Array.from(atob(encoded), (byte) => byte.charCodeAt(0)));
}
