import { vaultStorage } from '#/core/platform/browserVault';

export const recordFiles = vaultStorage('recordFiles');
