import { encryptWithPassphrase } from '#/core/platform/ciphers/passphraseCipher';

const text = '{"name":"Zoë","total":12.5}';

test('writes what OpenSSL writes', () => {
  // openssl enc -aes-256-cbc -md md5 -pass pass:a1b2c3d4e5f6g7h8i9j0 -a -A
  const written = 'U2FsdGVkX1/HLocQ/OgDjL2XGGd2fZM1l+oWA/lOlUj/sSYfcltgZFZ4I4X9sB/p';
  const salt = Uint8Array.from(atob(written).slice(8, 16), (letter) => letter.charCodeAt(0));
  expect(encryptWithPassphrase(text, 'a1b2c3d4e5f6g7h8i9j0', salt)).toBe(written);
});

test('encrypts the same text differently each time', () => {
  expect(encryptWithPassphrase(text, 'secret')).not.toBe(encryptWithPassphrase(text, 'secret'));
});
