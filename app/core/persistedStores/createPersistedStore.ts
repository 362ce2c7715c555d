import { create } from 'zustand';
import type { StateCreator } from 'zustand';
import { persist } from 'zustand/middleware';
import type { PersistStorage, StorageValue } from 'zustand/middleware';

import { logError } from '#/core/logging/logger';
import '#/core/persistedStores/storageRecovery';
import { getPersistentStorage } from '#/core/platform/storage/persistentStorage';
import type { AsyncTextStorage, TextStorage } from '#/core/platform/storage/textStorage';
import { isRecord } from '#/core/records/isRecord';
import { mergeMatchingFields } from '#/core/records/mergeMatchingFields';

type Options<State> = {
  /** Where the record is stored; by default in the store's own, synchronous storage. */
  storage?: TextStorage | AsyncTextStorage;
  /** Fields that aren't stored. */
  leaveOut?: readonly (keyof State)[];
  /** A stored record with another version is ignored. */
  version?: number;
  /** Picks the fields to store, if `leaveOut` isn't enough. */
  partialize?: (state: State) => Partial<State>;
  /** Puts a stored record over the initial state, if it needs more checks than `mergeMatchingFields` does. */
  merge?: (stored: unknown, initial: State) => State;
};

/** The stored record; null when it can't be read or has another version. */
function readRecord<Fields>(
  name: string,
  text: string | null,
  version: number,
): StorageValue<Fields> | null {
  if (text === null) return null;
  try {
    const record: unknown = JSON.parse(text);
    if (!isRecord(record) || !isRecord(record.state) || record.version !== version) return null;
    return { state: record.state as Fields, version };
  } catch {
    // Without the error, as a parser's message quotes the record.
    logError(`The record "${name}" could not be read`);
    return null;
  }
}

function recordStorage<Fields>(
  storage: TextStorage | AsyncTextStorage,
  version: number,
): PersistStorage<Fields, void | Promise<void>> {
  return {
    getItem(name) {
      const text = storage.getItem(name);
      if (!(text instanceof Promise)) return readRecord(name, text, version);
      return text.then((later) => readRecord<Fields>(name, later, version));
    },
    setItem(name, record) {
      const written = storage.setItem(name, JSON.stringify(record));
      if (written instanceof Promise) written.catch(logError);
    },
    removeItem: (name) => storage.removeItem(name),
  };
}

/**
 * A store whose fields survive restarts. By default they are there as soon as the store is created;
 * with `keyValueStorage` they arrive a moment later.
 */
export function createPersistedStore<State extends object>(
  name: string,
  initialise: StateCreator<State>,
  {
    storage = getPersistentStorage(name),
    leaveOut = [],
    version = 0,
    partialize = (state) => state,
    merge = (stored, initial) => mergeMatchingFields(stored, initial, leaveOut),
  }: Options<State> = {},
) {
  return create<State>()(
    persist(initialise, {
      name,
      version,
      storage: recordStorage<Partial<State>>(storage, version),
      partialize: (state) => {
        const fields = { ...partialize(state) };
        leaveOut.forEach((field) => delete fields[field]);
        return fields;
      },
      merge,
      onRehydrateStorage: () => (_, error) => logError(error),
    }),
  );
}
