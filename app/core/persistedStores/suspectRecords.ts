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

/** The slices of the global store that this run begins without. */
export const suspectSlices = dropsRecords ? slices : [];

// Whoever reads records imports this file, so they are gone before anybody looks for them.
if (dropsRecords) {
  storage.removeItem(MARK);
  for (const name of stores) getPersistentStorage(name).removeItem(name);
  // Should one stay, the error view comes back, and with it the next attempt.
  keyValueStorage.removeItem(StoreName.FeatureFlagOverride).catch(() => {});
  for (const name of slices) recordFiles.removeItem(name).catch(() => {});
}

let isOpen = false;

/** To call when the tabs show: what breaks the app from now on is not what it starts from. */
export function trustRecords() {
  isOpen = true;
}

/**
 * To call when the app can't be drawn. Where a restart hasn't helped, the next start goes without all
 * that the services know as well; the session stays.
 */
export function suspectRecords() {
  if (isRestart && !isOpen) storage.setItem(MARK, 'true');
}
