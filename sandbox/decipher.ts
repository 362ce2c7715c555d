import { createDecipheriv, createHash } from 'node:crypto';

const MARKER_AND_SALT = 16;
const KEY = 32;
const KEY_AND_IV = 48;

/** Reads what `openssl enc -aes-256-cbc -md md5 -a` writes; fails with another pass phrase. */
export function decipher(text: string, passphrase: string): string {
  const bytes = Buffer.from(text, 'base64');
  const salt = bytes.subarray(8, MARKER_AND_SALT);
  let derived = Buffer.alloc(0);
  for (
    let digest = derived;
    derived.length < KEY_AND_IV;
    derived = Buffer.concat([derived, digest])
  ) {
    digest = createHash('md5').update(digest).update(passphrase).update(salt).digest();
  }
  const keyAndIv = [derived.subarray(0, KEY), derived.subarray(KEY, KEY_AND_IV)] as const;
  const reader = createDecipheriv('aes-256-cbc', ...keyAndIv);
  return reader.update(bytes.subarray(MARKER_AND_SALT), undefined, 'utf8') + reader.final('utf8');
}
