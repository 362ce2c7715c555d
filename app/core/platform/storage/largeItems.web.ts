import { keyValueStorage } from '#/core/platform/storage/keyValueStorage';
import type { AsyncTextStorage } from '#/core/platform/storage/textStorage';

export const largeItems: AsyncTextStorage = keyValueStorage;
