import { reloadAppAsync } from 'expo';

import { getPersistentStorage } from '#/core/platform/storage/persistentStorage';

const MARK = 'isRestart';
const storage = getPersistentStorage('restart');

/** Whether this run of the app began with `restartApp`, perhaps from a screen that can't be drawn. */
export const isRestart = storage.getItem(MARK) !== null;
if (isRestart) storage.removeItem(MARK);

/** Starts the app again from the beginning, with what it keeps on the device. */
export function restartApp() {
  storage.setItem(MARK, 'true');
  void reloadAppAsync();
}
