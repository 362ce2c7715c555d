import type * as RecordFiles from '#/core/platform/storage/recordFiles';
import { secureStorage } from '#/core/platform/storage/secureStorage';

/** The module as a newly started app loads it, over the files of earlier starts. */
function startApp() {
  jest.resetModules();
  return jest.requireActual<typeof RecordFiles>('./recordFiles').recordFiles;
}

test('a record outlives a restart, and is absent once its key is lost', async () => {
  await startApp().setItem('Menu', '{}');
  expect(await startApp().getItem('Menu')).toBe('{}');

  await secureStorage.remove('recordFileKey.Menu');
  const recordFiles = startApp();
  expect(await recordFiles.getItem('Menu')).toBeNull();
  await recordFiles.setItem('Menu', '[]');
  expect(await startApp().getItem('Menu')).toBe('[]');
});
