import { recordFiles } from '#/core/platform/storage/recordFiles';
import { withTimeLimit } from '#/core/time/withTimeLimit';

/** In ms. No working device needs that long; after it the app opens without the record. */
const READING_TIME = 10_000;

/** Records that the device couldn't read. They may be undamaged. */
const unreadRecords = new Set<string>();

/** The storage of the global store's records. It never overwrites one that it couldn't read. */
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

/** Whether a member may only look signed out, because a record couldn't be read. */
export const hasUnreadRecords = () => unreadRecords.size > 0;

/**
 * Allows unread records to be overwritten. Call it after a sign-in or sign-out, or the next start
 * would bring back the member before.
 */
export function replaceUnreadRecords() {
  unreadRecords.clear();
}
