import { reloadAppAsync } from 'expo';

/** Starts the app again from the beginning, with what it keeps on the device. */
export function restartApp() {
  void reloadAppAsync();
}
