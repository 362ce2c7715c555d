import { createPersistedStore } from '#/core/persistedStores/createPersistedStore';
import { keyValueStorage } from '#/core/platform/storage/keyValueStorage';
import { getPersistentStorage } from '#/core/platform/storage/persistentStorage';
import type { TextStorage } from '#/core/platform/storage/textStorage';

type Counter = { count: number; draft: string; add: () => void };

/** Creates the store anew over the same storage, as a restart does. */
function createCounter(
  name: string,
  options?: Parameters<typeof createPersistedStore<Counter>>[2],
) {
  return createPersistedStore<Counter>(
    name,
    (set, get) => ({ count: 0, draft: '', add: () => set({ count: get().count + 1 }) }),
    options,
  );
}

test('fields are back at once after a restart, save those left out', () => {
  const store = createCounter('kept', { leaveOut: ['draft'] });
  store.getState().add();
  store.setState({ draft: 'half' });
  expect(createCounter('kept', { leaveOut: ['draft'] }).getState()).toMatchObject({
    count: 1,
    draft: '',
  });
});

test.each([
  ['of another version', '{"state":{"count":5},"version":2}'],
  ['that is cut off', '{"state":{"cou'],
  ['that is no record', '"<html>"'],
])('a record %s is left unread', (_, record) => {
  getPersistentStorage('odd').setItem('odd', record);
  expect(createCounter('odd').getState().count).toBe(0);
});

test.each([
  ['a list in place of a record', { restaurantsList: [] }],
  ['nothing', { restaurantsList: null }],
  ['a record without its lists', { restaurantsList: { open: 'R1' } }],
])('a field that was stored as %s starts afresh, the others are kept', (_, fields) => {
  const record = { state: { ...fields, refid: 'R1' }, version: 0 };
  getPersistentStorage('shapes').setItem('shapes', JSON.stringify(record));
  const initial = { restaurantsList: { open: [] }, refid: null };
  expect(createPersistedStore('shapes', () => initial).getState()).toEqual({
    ...initial,
    refid: 'R1',
  });
});

test('over key-value storage the fields arrive later, like a write', async () => {
  createCounter('late', { storage: keyValueStorage }).getState().add();
  await Promise.resolve();
  const store = createCounter('late', { storage: keyValueStorage });
  expect(store.getState().count).toBe(0);
  const counts = await new Promise((resolve) => store.subscribe(({ count }) => resolve(count)));
  expect(counts).toBe(1);
});

test('an encrypted store takes over its plain record, and starts empty under another key', () => {
  const openWith = (encryptionKey?: string): TextStorage =>
    getPersistentStorage('secret', { encryptionKey });
  openWith().setItem('address', 'Wardour Street');
  expect(openWith('a').getItem('address')).toBe('Wardour Street');
  expect(openWith().getItem('address')).not.toContain('Wardour');
  expect(openWith('a').getItem('address')).toBe('Wardour Street');
  expect(openWith('b').getItem('address')).toBeNull();
});
