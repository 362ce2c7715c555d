import { vaultStorage } from './browserVault';
import type { SecureStorage } from './secureStorage';

const items = vaultStorage('secureItems');

export const secureStorage: SecureStorage = {
  get: items.getItem,
  set: items.setItem,
  remove: items.removeItem,
};
