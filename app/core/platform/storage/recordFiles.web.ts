import { vaultStorage } from '#/core/platform/storage/browserVault';

export const recordFiles = vaultStorage('recordFiles');
