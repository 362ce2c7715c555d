import { keyValueStorage } from '#/core/platform/storage/keyValueStorage';
import { largeItems } from '#/core/platform/storage/largeItems';

test('what earlier versions kept in the usual storage leaves it', async () => {
  await keyValueStorage.setItem('@menus', 'of an earlier version');

  expect(await largeItems.getItem('@menus')).toBeNull();

  expect(await keyValueStorage.getItem('@menus')).toBeNull();
});
