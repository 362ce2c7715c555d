import { recordFiles } from '#/core/platform/storage/recordFiles';
import { withTimeLimit } from '#/core/time/withTimeLimit';

/** Longer than any sound read takes; after it the app opens without the record. */
const READING_TIME = 10_000;

/** Records that the device refused to hand over. They may well be good. */
const unreadRecords = new Set<string>();

/** The files of the global store's records. One that could not be read is not written over. */
export const recordStorage = {
  async getItem(key: string): Promise<string | null> {
    try {
      return await withTimeLimit(recordFiles.getItem(key), READING_TIME);
    } catch (error) {
      unreadRecords.add(key);
      throw error;
    }
  },
  async setItem(key: string, record: string): Promise<void> {
    if (!unreadRecords.has(key)) await recordFiles.setItem(key, record);
  },
  removeItem: (key: string): Promise<void> => recordFiles.removeItem(key),
};

/** Whether whoever seems signed out may be back at the next start. */
export const hasUnreadRecords = () => unreadRecords.size > 0;

/** Lets unread records be replaced: who has just signed in or out must not return as somebody else. */
export function replaceUnreadRecords() {
  unreadRecords.clear();
}
