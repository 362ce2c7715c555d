import { vaultStorage } from '#/core/platform/browserVault';
import type { SecureStorage } from '#/core/platform/secureStorage';

const items = vaultStorage('secureItems');

export const secureStorage: SecureStorage = {
  get: items.getItem,
  set: items.setItem,
  remove: items.removeItem,
};
