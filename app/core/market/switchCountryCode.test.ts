import { getAssets } from '#/core/assets/assets';
import { getUserCountryCode } from '#/core/market/country';
import { switchCountryCode } from '#/core/market/switchCountryCode';
import { keyValueStorage } from '#/core/platform/storage/keyValueStorage';
import { useTranslationsStore } from '#/core/texts/translationsStore';

const storedAssets = () => keyValueStorage.getItem('ASSET_loyalty');

test('start-up pictures replace stored ones, and broken records', async () => {
  const old = { key: 'old', url: 'old.png', path: 'old.png' };
  const images = { old, level1: old };
  await keyValueStorage.setItem('ASSET_loyalty', JSON.stringify({ group: 'loyalty', images }));
  const refreshed = await getAssets('loyalty');
  expect(refreshed?.images).toMatchObject({ old, level1: { key: 'level1' } });
  expect(refreshed?.lastModifiedDate).toMatch(/^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d[+-]\d\d:\d\d$/);

  await keyValueStorage.setItem('ASSET_loyalty', '<html>');
  expect((await getAssets('loyalty'))?.images).not.toHaveProperty('old');
  expect(JSON.parse((await storedAssets()) ?? '')).toHaveProperty('images.receipt.path');
});

test('another country starts without the pictures and texts of the one before', async () => {
  const fetched = { en: { global: { ok: 'Grand' } } };
  useTranslationsStore.getState().setTranslations(fetched);
  await getAssets('loyalty');

  expect(await switchCountryCode('GB')).toBe(false);
  expect(useTranslationsStore.getState().translations).toBe(fetched);
  expect(await storedAssets()).not.toBeNull();

  expect(await switchCountryCode('IE')).toBe(true);
  expect(getUserCountryCode()).toBe('IE');
  expect(useTranslationsStore.getState().translations).not.toBe(fetched);
  expect(await storedAssets()).toBeNull();
});

test('a country stays when its pictures cannot be removed', async () => {
  jest.spyOn(keyValueStorage, 'removeItem').mockRejectedValueOnce(new Error('Storage is broken'));
  await expect(switchCountryCode('GB')).rejects.toThrow('Storage is broken');
  expect(getUserCountryCode()).toBe('IE');
});
