import { createTransform, getStoredState } from 'redux-persist';
import type { PersistConfig, PersistedState } from 'redux-persist';

import { migrate } from '#/core/globalStore/migrate';
import { recordStorage } from '#/core/globalStore/recordStorage';
import { logError } from '#/core/logging/logger';
import { suspectSlices } from '#/core/persistedStores/suspectRecords';
import { isRecord } from '#/core/records/isRecord';
import { layOver } from '#/core/records/layOver';

export type RecordTransform = ReturnType<typeof mapTransformer>;

/** Writes fields that hold a map as lists of pairs; `whitelist` names the fields. */
export function mapTransformer(config: { whitelist: string[] }) {
  return createTransform(
    (map: Map<unknown, unknown>) => [...map],
    (pairs: [unknown, unknown][]) => new Map(pairs),
    config,
  );
}

/** What `redux-persist` adds to the fields of a record. */
const leaveOut = ['_persist'];

/** What every record has in common. */
function recordConfig<State>(key: string): PersistConfig<State> {
  return {
    key,
    // The keychain, which names a key after each record, takes no colon.
    keyPrefix: '',
    storage: {
      ...recordStorage,
      setItem: (_key: string, record: string) =>
        recordStorage
          .setItem(key, record)
          .catch(() => logError(`The record "${key}" could not be written`)),
    },
    // The record's storage has a time limit of its own, which doesn't end in an overwritten record.
    timeout: 0,
    async getStoredState(config) {
      try {
        return (await getStoredState(config)) as PersistedState;
      } catch (error) {
        // Not the error itself: a parser's message quotes the record.
        logError(`The record "${key}" could not be read`);
        throw error;
      }
    },
  };
}

/** The record of one slice. */
export function getDefaultPersistConfig<State extends object>(
  key: string,
  transforms: RecordTransform[] = [],
): PersistConfig<State> {
  return {
    ...recordConfig(key),
    transforms,
    stateReconciler: (stored: unknown, _original, current) => layOver(stored, current, leaveOut),
  };
}

const notInRootRecord = ['Basket', 'TabIndicators', 'Restaurants'];
const notRestored = [...notInRootRecord, ...suspectSlices];

/** The record that holds most slices together. */
export function getRootPersistConfig<State extends object>(): PersistConfig<State> {
  return {
    ...recordConfig('data'),
    blacklist: notInRootRecord,
    migrate,
    stateReconciler(stored: unknown, original, current) {
      if (!isRecord(stored)) return current;
      const before = new Map<string, unknown>(Object.entries(original));
      const slices = Object.entries(current).map(([key, slice]) => {
        const isRestored = !notRestored.includes(key) && before.get(key) === slice;
        return [key, isRestored ? layOver(stored[key], slice, leaveOut) : slice];
      });
      return { ...current, ...Object.fromEntries(slices) };
    },
  };
}
