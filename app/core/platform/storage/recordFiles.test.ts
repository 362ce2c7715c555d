import type * as RecordFiles from '#/core/platform/storage/recordFiles';
import { secureStorage } from '#/core/platform/storage/secureStorage';

/** Loads the module anew, as a restart does; the files of earlier starts are still there. */
function startApp() {
  jest.resetModules();
  return jest.requireActual<typeof RecordFiles>('./recordFiles').recordFiles;
}

test('a record is still there after a restart, but not after its key is lost', async () => {
  await startApp().setItem('Menu', '{}');
  expect(await startApp().getItem('Menu')).toBe('{}');

  await secureStorage.remove('recordFileKey.Menu');
  const recordFiles = startApp();
  expect(await recordFiles.getItem('Menu')).toBeNull();
  await recordFiles.setItem('Menu', '[]');
  expect(await startApp().getItem('Menu')).toBe('[]');
});
