import { reloadAppAsync } from 'expo';

import { getPersistentStorage } from '#/core/platform/storage/persistentStorage';

const MARK = 'isRestart';
const storage = getPersistentStorage('restart');

/** Whether this run began with `restartApp`, perhaps after a screen that couldn't be drawn. */
export const isRestart = storage.getItem(MARK) !== null;
if (isRestart) storage.removeItem(MARK);

/** Starts the app again. What it has stored on the device stays. */
export function restartApp() {
  storage.setItem(MARK, 'true');
  void reloadAppAsync();
}
