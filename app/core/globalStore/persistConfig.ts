import { createTransform, getStoredState } from 'redux-persist';
import type { PersistConfig, PersistedState } from 'redux-persist';

import { migrate } from '#/core/globalStore/migrate';
import { recordStorage } from '#/core/globalStore/recordStorage';
import { logError } from '#/core/logging/logger';
import { resetSlices } from '#/core/persistedStores/storageRecovery';
import { isRecord } from '#/core/records/isRecord';
import { mergeMatchingFields } from '#/core/records/mergeMatchingFields';

export type RecordTransform = ReturnType<typeof mapTransformer>;

/** Stores the fields in `whitelist`, which are maps, as lists of pairs. */
export function mapTransformer(config: { whitelist: string[] }) {
  return createTransform(
    (map: Map<unknown, unknown>) => [...map],
    (pairs: [unknown, unknown][]) => new Map(pairs),
    config,
  );
}

/** Fields that `redux-persist` adds to a record. */
const leaveOut = ['_persist'];

/** The options that all records share. */
function recordConfig<State>(key: string): PersistConfig<State> {
  return {
    key,
    // The keychain names a key after each record, and allows no colon in it.
    keyPrefix: '',
    storage: {
      ...recordStorage,
      setItem: (_key: string, record: string) =>
        recordStorage
          .setItem(key, record)
          .catch(() => logError(`The record "${key}" could not be written`)),
    },
    // `recordStorage` has its own time limit; the library's would overwrite a slow record.
    timeout: 0,
    async getStoredState(config) {
      try {
        return (await getStoredState(config)) as PersistedState;
      } catch (error) {
        // Without the error, as a parser's message quotes the record.
        logError(`The record "${key}" could not be read`);
        throw error;
      }
    },
  };
}

/** Checks a slice that was restored, as an earlier version of the app may have stored anything. */
export type Restore<State> = (restored: State) => State;

/** The options of a record that holds one slice. */
export function getDefaultPersistConfig<State extends object>(
  key: string,
  restore: Restore<State> = (state) => state,
  transforms: RecordTransform[] = [],
): PersistConfig<State> {
  return {
    ...recordConfig(key),
    transforms,
    stateReconciler: (stored: unknown, _original, current) =>
      restore(mergeMatchingFields(stored, current, leaveOut)),
  };
}

const notInRootRecord = ['Basket', 'TabIndicators', 'Restaurants'];
const notRestored = [...notInRootRecord, ...resetSlices];

/** The options of the record that holds most slices, each with its own check if it has one. */
export function getRootPersistConfig<State extends object>(
  restores: Record<string, (restored: never) => object>,
): PersistConfig<State> {
  return {
    ...recordConfig('data'),
    blacklist: notInRootRecord,
    migrate,
    stateReconciler(stored: unknown, original, current) {
      if (!isRecord(stored)) return current;
      const before = new Map<string, unknown>(Object.entries(original));
      const slices = Object.entries(current).map(([key, slice]) => {
        const isRestored = !notRestored.includes(key) && before.get(key) === slice;
        if (!isRestored) return [key, slice];
        const restored = mergeMatchingFields(stored[key], slice, leaveOut);
        return [key, restores[key]?.(restored as never) ?? restored];
      });
      return { ...current, ...Object.fromEntries(slices) };
    },
  };
}
