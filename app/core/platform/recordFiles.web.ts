import { vaultStorage } from './browserVault';

export const recordFiles = vaultStorage('recordFiles');
