import { vaultStorage } from '#/core/platform/storage/browserVault';
import type { SecureStorage } from '#/core/platform/storage/secureStorage';

const items = vaultStorage('secureItems');

export const secureStorage: SecureStorage = {
  get: items.getItem,
  set: items.setItem,
  remove: items.removeItem,
};
