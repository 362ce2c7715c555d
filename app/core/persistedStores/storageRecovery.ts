import { StoreName } from '#/core/persistedStores/storeNames';
import { isRestart } from '#/core/platform/app/restartApp';
import { keyValueStorage } from '#/core/platform/storage/keyValueStorage';
import { getPersistentStorage } from '#/core/platform/storage/persistentStorage';
import { recordFiles } from '#/core/platform/storage/recordFiles';

const MARK = 'dropsRecords';
const storage = getPersistentStorage('restart');

const stores = [
  StoreName.Menu,
  StoreName.Restaurants,
  StoreName.LocalisedRestaurants,
  StoreName.Experiments,
];
const slices = ['Menu', 'Restaurants', 'Restaurant'];

const dropsRecords = storage.getItem(MARK) !== null;

/** The slices of the global store that this start leaves out. */
export const resetSlices = dropsRecords ? slices : [];

// All readers of records import this file, so the records go before they are read.
if (dropsRecords) {
  storage.removeItem(MARK);
  for (const name of stores) getPersistentStorage(name).removeItem(name);
  // If one can't be removed, the error view shows again and the next restart tries again.
  keyValueStorage.removeItem(StoreName.FeatureFlagOverride).catch(() => {});
  for (const name of slices) recordFiles.removeItem(name).catch(() => {});
}

let isOpen = false;

/** Call this when the tabs show. A later failure isn't caused by the stored records. */
export function keepStorageOnRestart() {
  isOpen = true;
}

/**
 * Call this when the app can't be drawn. If a restart hasn't helped, the next start removes all
 * records that the services can send again. The session stays.
 */
export function resetStorageOnRestart() {
  if (isRestart && !isOpen) storage.setItem(MARK, 'true');
}
